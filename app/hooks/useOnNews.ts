import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef } from 'react';

/** Runs when a notification is tapped whose record is open already: the route then gets new parameters. */
export function useOnNews(run: () => void): void {
  const params = useContext(NavigationRouteContext)?.params;
  const known = useRef(params);
  const onNews = useEffectEvent(run);
  useEffect(() => {
    if (known.current === params) return;
    known.current = params;
    onNews();
  }, [params]);
}

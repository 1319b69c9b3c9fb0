import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef } from 'react';

/** Runs when a notification is tapped whose record is open already: it comes with parameters of its own. */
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

import { keyValueStorage } from '@/platform/keyValueStorage';
import { quietly } from '@/utils/quietly';

import { asidePrefix, largeLength, pack, unpack, type Texts } from './largeTexts';
import { readTwice } from './readTwice';

/** The fields of a slice, or what is left of them without its tokens. */
export type Members = Record<string, unknown>;

/** The one slice whose record has always stood outside of "root". */
const timerRecord = 'vehicleChecksTimer';
const recordOf = (slice: string) => (slice === timerRecord ? timerRecord : `root/${slice}`);

/** Stands in a slice's record for a member that has a record of its own. */
const placeholder = { $record: true };
const isPlaceholder = (member: unknown) =>
  Boolean(member && typeof member === 'object' && '$record' in member);

/** A member with a record of its own, as it was when that record was written. */
type Apart = { member: unknown; texts: Texts };

/** The records to write for a slice, and what `settle` then takes for written. */
export type PackedSlice = { records: [key: string, json: string][]; apart: Map<string, Apart>; texts: Texts };

export const textsOf = ({ texts, apart }: Pick<PackedSlice, 'texts' | 'apart'>): string[] => [
  ...texts,
  ...[...apart.values()].flatMap(held => [...held.texts]),
];

/**
 * The records of one slice. A member that takes much room is filed by itself, and only when it changed: so the
 * answers of a check don't write the fleet that stands beside them.
 */
export function sliceRecords(slice: string) {
  const ownRecord = recordOf(slice);
  let apart: PackedSlice['apart'] = new Map();
  let texts: Texts = new Set();

  async function read(key: string): Promise<{ value: unknown; texts: Texts } | undefined> {
    const json = await readTwice(keyValueStorage, key);
    if (json === null) return undefined;
    try {
      return await unpack(json);
    } catch (error) {
      await keyValueStorage.setItem(asidePrefix + key, json);
      throw error;
    }
  }

  return {
    /** The members found on the device. One that can't be read takes no other with it. */
    async restore(): Promise<Members | undefined> {
      const own = await read(ownRecord);
      if (!own) return undefined;
      texts = own.texts;
      const members = own.value as Members;
      for (const name of Object.keys(members).filter(key => isPlaceholder(members[key]))) {
        delete members[name];
        const found = await quietly(
          read(`${ownRecord}/${name}`),
          `The stored ${slice}.${name} could not be read and starts afresh.`,
        );
        if (!found) continue;
        members[name] = found.value;
        apart.set(name, { member: found.value, texts: found.texts });
      }
      return members;
    },

    /**
     * `members` are compared, since they keep their identity in the state; `written` is what may rest on the device of
     * them.
     */
    async pack(members: Members, written: Members): Promise<PackedSlice> {
      const packed: PackedSlice = { records: [], apart: new Map(), texts: new Set() };
      const lines: string[] = [];
      const ownTexts: string[] = [];
      for (const [name, member] of Object.entries(members)) {
        let held = apart.get(name);
        if (!held || held.member !== member) {
          const { json, texts: used } = await pack(written[name]);
          if (json === undefined) continue;
          if (json.length < largeLength) {
            lines.push(`${JSON.stringify(name)}:${json}`);
            ownTexts.push(...used);
            continue;
          }
          packed.records.push([`${ownRecord}/${name}`, json]);
          held = { member, texts: used };
        }
        packed.apart.set(name, held);
        lines.push(`${JSON.stringify(name)}:${JSON.stringify(placeholder)}`);
      }
      packed.texts = new Set(ownTexts);
      packed.records.push([ownRecord, `{${lines.join(',')}}`]);
      return packed;
    },

    /** To be called once the packed records are on the device. Gives the keys of those that nothing refers to any more. */
    settle(packed: PackedSlice): string[] {
      const left = [...apart.keys()].filter(name => !packed.apart.has(name));
      ({ apart, texts } = packed);
      return left.map(name => `${ownRecord}/${name}`);
    },

    textsInUse: () => textsOf({ texts, apart }),
  };
}

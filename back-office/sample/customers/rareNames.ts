import { type Person, somebody } from '../people';
import { type Random, randomFrom } from '../random';

// The usual names are too few for thousands of records: a list in the order of names would open on a row of twins.

const words = (text: string) => text.split(/\s+/);

const STEMS =
  words(`Ab Ach Adn Agn All Am Arn Aub Bard Bell Berth Bonn Bouch Brun Carr Chap Chauv Clav Coll Dav Dur Fabr
  Ferr Font Gaill Gauth Gir Guill Hub Jacq Jourd Lamb Laur Mall Mart Mich Moll Mor Nav Oll Pell Rich Rouss Sauv Vall`);
const ENDINGS = words(
  'ac aire and ard as at ault az eau el elin eron ert et ette eux ier in inet is ois on ot oux oz y',
);
const QUARTERS = words('Centre Gare Nord Sud Est Ouest Mairie Stade Lac Parc');

const rareFamilyName = (random: Random) => random.pick(STEMS) + random.pick(ENDINGS);

/** Gives each name once: the first to ask keeps it, the next get another. */
function eachOnce() {
  const given = new Set<string>();
  return (name: string, another: () => string): string => {
    let free = name;
    while (given.has(free)) free = another();
    given.add(free);
    return free;
  };
}

/** Gives the function that makes people, of whom no two have the same full name. */
export function peopleWithoutTwins(): (random: Random) => Person {
  const rare = randomFrom(43);
  const once = eachOnce();
  return (random) => {
    const person = somebody(random);
    once(`${person.firstName} ${person.lastName}`, () => {
      person.lastName = rareFamilyName(rare);
      return `${person.firstName} ${person.lastName}`;
    });
    return person;
  };
}

/**
 * Gives the function that keeps shop names apart: a chain's second shop in a town is named by its quarter too, and an
 * independent one gets another owner.
 */
export function shopNamesWithoutTwins(): (name: string, isOfChain: boolean) => string {
  const rare = randomFrom(47);
  const once = eachOnce();
  const trades = ['Primeurs', 'Alimentation', 'Traiteur', 'Épicerie fine', 'Frères'];
  return (name, isOfChain) =>
    once(name, () => (isOfChain ? `${name} ${rare.pick(QUARTERS)}` : `${rareFamilyName(rare)} ${rare.pick(trades)}`));
}

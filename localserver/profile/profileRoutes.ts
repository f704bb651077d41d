/*
 * Shows and edits profiles, and finds the people behind hashed phone numbers. What others get of a
 * person is put together from the open fields and from what `seenBy` lets this viewer see, while
 * people get their own account data in full. Edits are checked as a whole before anything is
 * written.
 */
import { createHash } from 'node:crypto';
import { personName, sessionUser } from '../auth/accounts';
import { isEmail, list, optional, requiredText, text, withInput } from '../core/input';
import { refuse, type Routes } from '../core/request';
import type { Person } from '../core/world';
import { savePicture } from './pictures';
import { blocked, findable, relations, rowOf, seenBy } from './relations';
import { wallOf } from './wall';

export { seedProfiles as seed } from './seed';

/** What everybody may know of a person. Named one by one: what is added to a person later stays their own. */
const openProfile = ({ gender, nationality, enteredby, accountType, creatorProfile }: Person) => ({
  gender,
  nationality,
  enteredby,
  accountType,
  creatorProfile: accountType === 'personal' ? undefined : creatorProfile,
});

/** What isn't sent stays as it is. */
const changes = {
  id: text(),
  name: optional(personName),
  email: optional(text(254)),
  mobileno: optional(text(30)),
  bio: optional(text(1000)),
};

/** The app hashes with the same prefix. */
const CONTACT_HASH_PREFIX = 'plendi-phone-v1:';

/**
 * Only the last nine digits count, so "+971 50 123 4567" and "050 123 4567" give the same hash.
 * The prefix and the length must stay as they are in the app, or nothing matches any more.
 */
const hashOf = (number: string) =>
  createHash('sha256')
    .update(CONTACT_HASH_PREFIX + number.replace(/\D/g, '').slice(-9))
    .digest('hex');

export const routes: Routes = {
  'GET /apis/auth/getProfile': ({ world, me, query }) => {
    // An email goes before an id, and without either the caller gets their own profile.
    const person = query.email ? world.findByLogin(query.email) : world.person(query.id || me._id);
    // Unknown, hidden and blocked give one answer, so the caller can't tell them apart.
    if (!person || person.hidden || blocked(world, me._id, person._id)) refuse(404, 'This account is not available');
    const { follows } = relations(world);
    // Counted from the side of the profile's owner, so the number is the same for every viewer,
    // though the list that one of them may open can be shorter.
    const existing = (ids: string[]) => findable(world, person, ids).length;
    const counts = {
      followersCount: existing(follows.to(person._id)),
      followingCount: existing(follows.from(person._id)),
      reelsCount: wallOf(world, me, person).reels.length,
    };
    return {
      user:
        person === me
          ? { coins: 0, address: [], ...sessionUser(me), ...counts }
          : { ...openProfile(person), ...seenBy(world, me, person), ...counts },
    };
  },

  'POST /apis/auth/editProfile': withInput(changes, ({ world, me, input }) => {
    if (input.id && input.id !== me._id) refuse(403, 'You can only change your own profile');
    // A default applies only to what is missing. An empty string is a real change: it clears the
    // bio or one of the two logins, and the checks below decide whether that may be.
    const { name = me.name, email = me.email, mobileno = me.mobileno, bio = me.bio } = input;
    const changed = { name, email, mobileno, bio };
    if (!changed.name) refuse(400, 'Enter your name');
    if (changed.email && !isEmail(changed.email)) refuse(400, 'Enter a valid email address.');
    if (!changed.email && !changed.mobileno) refuse(400, 'Your account needs an email or a mobile number');
    for (const login of [changed.email, changed.mobileno]) {
      // A login that nobody has counts as free, and so does the caller's own.
      if ((world.findByLogin(login) ?? me) !== me) refuse(409, `${login} belongs to another account`);
    }
    // Comes after all the checks, so a refused edit leaves the person unchanged.
    Object.assign(me, changed);
    return { message: 'User updated successfully', user: sessionUser(me) };
  }),

  'POST /apis/auth/updateProfileImageaws': withInput({ email: text(254) }, ({ world, me, input, files }) => {
    if (input.email && world.findByLogin(input.email) !== me) refuse(403, 'You can only change your own profile');
    me.image = savePicture(world, files, 'images');
    return { userdata: sessionUser(me), image: me.image };
  }),

  'POST /apis/profile/contacts/match': withInput({ hashes: list(requiredText(), 2000) }, ({ world, me, input }) => {
    const asked = new Set(input.hashes);
    // Leaves out the caller and whoever has unlisted their number. People without a number are
    // skipped before hashing, as there is nothing to hash.
    const found = world.people.filter(
      (person) => person !== me && !person.unlistedNumber && person.mobileno && asked.has(hashOf(person.mobileno)),
    );
    const ids = found.map((person) => person._id);
    return { people: findable(world, me, ids).map((person) => rowOf(world, me, person)) };
  }),
};

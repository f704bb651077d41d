import { personName, sessionUser } from '../auth/accounts';
import { isEmail, optional, text, withInput } from '../core/input';
import { refuse, type Routes } from '../core/request';
import { posts } from '../feed/posts';
import { blocked, relations } from './relations';

/** A person as others see them: without what only its owner needs. */
const openProfile = ({
  email,
  mobileno,
  address,
  coins,
  language,
  interests,
  dateofbirth,
  googleId,
  regby,
  ...open
}: ReturnType<typeof sessionUser>) => open;

/** What isn't sent stays as it is. */
const changes = {
  id: text(),
  name: optional(personName),
  email: optional(text(254)),
  mobileno: optional(text(30)),
  bio: optional(text(1000)),
};

export const routes: Routes = {
  'GET /apis/auth/getProfile': ({ world, me, query }) => {
    const person = query.email ? world.findByLogin(query.email) : world.person(query.id || me._id);
    if (!person || person.hidden || blocked(world, me._id, person._id)) refuse(404, 'This account is not available');
    const { follows } = relations(world);
    const counts = {
      followersCount: follows.to(person._id).length,
      followingCount: follows.from(person._id).length,
      reelsCount: posts(world).all.filter((post) => post.kind === 'Reel' && post.author === person._id).length,
    };
    const user = sessionUser(person);
    return {
      user: person === me ? { coins: 0, address: [], ...user, ...counts } : { ...openProfile(user), ...counts },
    };
  },

  'POST /apis/auth/editProfile': withInput(changes, ({ world, me, input }) => {
    if (input.id && input.id !== me._id) refuse(403, 'You can only change your own profile');
    const { name = me.name, email = me.email, mobileno = me.mobileno, bio = me.bio } = input;
    const changed = { name, email, mobileno, bio };
    if (!changed.name) refuse(400, 'Enter your name');
    if (changed.email && !isEmail(changed.email)) refuse(400, 'Enter a valid email address.');
    if (!changed.email && !changed.mobileno) refuse(400, 'Your account needs an email or a mobile number');
    for (const login of [changed.email, changed.mobileno]) {
      if ((world.findByLogin(login) ?? me) !== me) refuse(409, `${login} belongs to another account`);
    }
    Object.assign(me, changed);
    return { message: 'User updated successfully', user: sessionUser(me) };
  }),
};

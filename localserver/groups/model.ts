/*
 * Defines what a group is and keeps the groups of each world in a map. The lists of allowed words
 * serve both as types and as values to check or rank by. A group carries its own people, rules and
 * events; blankGroup gives a new one its defaults but doesn't put it in the map.
 */
import { newId, roomState } from '../core/world';

/** From the lowest rank to the highest. */
export const roles = ['member', 'moderator', 'admin', 'owner'] as const;
/**
 * rankOf turns the place in the list into a rank, from 1 for a member to 4 for the owner, so a new
 * role has to go in at its rank.
 */
export type Role = (typeof roles)[number];

export const visibilities = ['public', 'private', 'secret'] as const;
/**
 * With 'admins', moderators may post too. With 'approval', the posts of plain members wait, while
 * those of moderators and above appear at once.
 */
export const postPolicies = ['anyone', 'approval', 'admins'] as const;
export const rsvps = ['going', 'interested', 'not_going'] as const;

export interface Membership {
  _id: string;
  role: Role;
  joinedAt: number;
  mustAcceptRules: boolean;
}

export interface GroupEvent {
  _id: string;
  title: string;
  description: string;
  location: string;
  link: string;
  isOnline: boolean;
  startsAt: number;
  endsAt?: number;
  cancelled?: boolean;
  answers: Map<string, (typeof rsvps)[number]>;
}

/** Its posts live among all other posts. People are kept by their user id. */
export interface Group {
  _id: string;
  name: string;
  description: string;
  category?: string;
  visibility: (typeof visibilities)[number];
  coverImage?: string;
  createdAt: number;
  lastActivityAt: number;
  settings: {
    postPolicy: (typeof postPolicies)[number];
    approveMembers: boolean;
    membersCanInvite: boolean;
    requireRulesAccept: boolean;
    joinQuestion: string;
  };
  rules: { _id: string; title: string; description: string }[];
  members: Map<string, Membership>;
  /**
   * requestsOf takes the map's insertion order for the order of asking.
   */
  requests: Map<string, { _id: string; note?: string; at: number }>;
  invited: Set<string>;
  bans: Map<string, { reason?: string }>;
  /** Every coming and going, for the insights. */
  history: { at: number; change: 'joined' | 'left' }[];
  events: GroupEvent[];
}

/** By id. */
export const groups = roomState(() => new Map<string, Group>());

export const blankGroup = (name: string): Group => ({
  _id: newId(),
  name,
  description: '',
  visibility: 'public',
  createdAt: Date.now(),
  lastActivityAt: Date.now(),
  settings: {
    postPolicy: 'anyone',
    approveMembers: false,
    membersCanInvite: true,
    requireRulesAccept: false,
    joinQuestion: '',
  },
  rules: [],
  members: new Map(),
  requests: new Map(),
  invited: new Set(),
  bans: new Map(),
  history: [],
  events: [],
});

export const iso = (time: number) => new Date(time).toISOString();

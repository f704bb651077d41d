/** The menu of the message that the chat's state names as `selected`. */
export const MessageActions = () => null;

/*
 * Hands the arguments to the launcher, which calls Session.Begin once the game has started; the
 * result becomes the exit code.
 */
using Brimzel;

return Launcher.Run(args, Session.Begin);

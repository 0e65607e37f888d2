using Brimzel;

// TODO(Application): start the local servers unless line.Server is set, then the game's first scene, in place of the proving scene
return Launcher.Run(args, line => { });

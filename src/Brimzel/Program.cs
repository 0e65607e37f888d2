using Brimzel;

// TODO(Application): start the local servers unless line.Server is set, then the game's first scene, in place of the proving
// scene, and drop its link from Brimzel.csproj
return Launcher.Run(args, _ => Bench.ProvingScene.Build());

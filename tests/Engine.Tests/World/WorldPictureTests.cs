/*
 * Draws a small scene into an offscreen window and judges the picture by single pixels. The
 * constructor sets up a yard with one block as a prop, a second block as an actor at the origin,
 * and a camera that looks almost straight down. A test changes this scene and then asks IsRed or
 * IsDark about a place in the world; both go through PixelAt, which runs a frame, projects the
 * place and reads the captured screen. End closes the window.
 */
using System.Runtime.CompilerServices;

namespace Engine.Tests;

public sealed class WorldPictureTests : GameTest
{
    /// <summary>
    /// The main camera leaves this layer out, so moving the block to it hides the block from that
    /// camera.
    /// </summary>
    const int HiddenLayer = 13;

    // The sun stands at 45° in the world's +x, so the top of a block shades the ground as far to -x as it is high.
    const string Yard = """
        size 160
        sun -90 45 white 2 500 600
        paint soil stone stone
        block 0 6
        """;

    static readonly Vector3 BlockTop = new(0, 2, 0);
    static readonly Vector3 BlockShadow = new(-2, 0, 0);
    /// <summary>
    /// The map's own block stands at z = 6 and is 2 high, so its shadow reaches from its side to x
    /// = -2.5.
    /// </summary>
    static readonly Vector3 PropShadow = new(-2, 0, 6);
    static readonly Vector3 OpenGround = new(4, 0, 0);

    /// <summary>
    /// Field initialisers run before the constructor's body, so the window is open by the time the
    /// scene is built.
    /// </summary>
    readonly GameWindow window = GameWindow.Open(new() { Offscreen = true });
    readonly Camera camera;
    readonly Renderer block;

    public WorldPictureTests()
    {
        MountContent(("maps/yard.map", Yard), ("models/block.model", "box 1 2 1 ff0000"));
        new Node("map").Add(new Scenery { Map = "yard" });
        block = new Node("block").Add(new Renderer { Model = "block" });
        camera = new Node("camera").Add(new Camera { Layers = ~(1 << HiddenLayer) });
        camera.Orbit(Vector3.Zero, 0, 89, 26);
    }

    /// <summary>
    /// Every question draws a new frame, so the list is put together from four pictures at the same
    /// quality.
    /// </summary>
    [LinuxTheory]
    [InlineData(PictureQuality.High, true)]
    [InlineData(PictureQuality.Medium, true)]
    [InlineData(PictureQuality.Low, false)]
    public void PropsAlwaysCastShadowsAndActorsUnlessTheQualityIsLow(PictureQuality quality, bool actorsCast)
    {
        WorldRenderer.Quality = quality;

        Assert.Equal([true, true, actorsCast, false], [IsRed(BlockTop), IsDark(PropShadow), IsDark(BlockShadow), IsDark(OpenGround)]);
        Assert.InRange(WorldRenderer.Draws, 4, 25);
    }

    [LinuxFact]
    public void TheHighestQualitySmoothsEdgesAndLeavesTheRestAsItIs()
    {
        (block.Node.Yaw, block.CastsShadow) = (20, false);
        // The block is turned so that its edges cross the pixels at a slant and have steps to
        // smooth. Its shadow is off because the low quality has none for actors, and that
        // difference would be counted as well.
        var (smooth, sharp) = (PictureAt(PictureQuality.High), PictureAt(PictureQuality.Low));

        // The lower bound shows that smoothing happens, the upper one that it touches no more than
        // a five-hundredth of the bytes.
        Assert.InRange(sharp.Zip(smooth).Count(pair => pair.First != pair.Second), 100, sharp.Length / 500);
        // Medium equals Low exactly when the graphics are drawn in software, and must differ from
        // it otherwise.
        Assert.Equal(Gpu.IsSoftware, sharp.SequenceEqual(PictureAt(PictureQuality.Medium)));

        static byte[] PictureAt(PictureQuality quality)
        {
            WorldRenderer.Quality = quality;
            Frames();
            return Screen.Capture()!.Pixels;
        }
    }

    [LinuxFact]
    public void ThePageThatCoversTheWorldSparesItsDrawing()
    {
        var page = new Node("page").Add<Panel>().Node;
        new Node("backdrop", page).Add(new Sprite { SpriteName = "White", Size = Ui.Size, HidesWorld = true });
        // A step of zero length still draws, so the page is tested without letting time pass.
        Game.Step(0);
        Assert.Equal(0, WorldRenderer.Draws);

        page.Active = false;
        Game.Step(0);
        Assert.NotEqual(0, WorldRenderer.Draws);
    }

    [LinuxTheory]
    [InlineData("layer")]
    [InlineData("_Disappear")]
    [InlineData("_Cloaking")]
    public void WhatIsHiddenShowsNeitherItsColourNorItsShadow(string hiddenBy)
    {
        block.Node.Layer = hiddenBy == "layer" ? HiddenLayer : 0;
        block.Set(hiddenBy, 1);

        Assert.False(IsRed(BlockTop));
        Assert.False(IsDark(BlockShadow));
    }

    /// <summary>
    /// Green can only come from the block's hidden colour, because the covers are red. A roof
    /// conceals everyone, another fighter all but the own hero, and cloaking ends the view through
    /// a wall but not through low grass.
    /// </summary>
    [LinuxTheory]
    [InlineData("rival", "wall", true)]
    [InlineData("rival", "fighter", false)]
    [InlineData("rival", "roof", false)]
    [InlineData("cloaked rival", "wall", false)]
    [InlineData("cloaked rival", "grass", true)]
    [InlineData("own hero", "wall", true)]
    [InlineData("own hero", "fighter", true)]
    [InlineData("own hero", "roof", false)]
    public void AFighterShowsThroughWallsAndTheOwnHeroThroughOthersToo(string who, string cover, bool shows)
    {
        block.Set("_Hidden_Color", new Vector4(0, 1, 0, 1));
        block.Set("_Cloaking", who == "cloaked rival" ? 1 : 0);
        block.StandsOut = who == "own hero";
        var isLow = cover == "grass";
        // The high cover spans y from 4 to 8, the low one from 2 to 3. The camera looks down the y
        // axis, so the pixel read lies over the block in both cases.
        new Node(cover) { Position = isLow ? BlockTop : BlockTop * 2, Scale = new Vector3(2, isLow ? 0.5f : 2, 2) }
            .Add(new Renderer { Model = "block", Conceals = cover == "roof" })
            .Set("_Hidden_Color", new Vector4(0, 0, 1, cover == "fighter" ? 1 : 0));

        Assert.Equal(shows, PixelAt(BlockTop * 4).G > .4f);
    }

    [LinuxFact]
    public void TheOwnHeroShinesThroughWhoeverStandsCloseBeforeHim()
    {
        var blue = new Vector4(0, 0, 1, 1);
        block.StandsOut = true;
        block.Set("_Hidden_Color", blue);
        // The rival hovers directly on the hero's top and is tinted blue, as is the hero's hidden
        // colour. Red at this pixel can therefore only be the hero's own surface.
        var rival = new Node("rival") { Position = BlockTop, Scale = new Vector3(2, 0.5f, 2) }.Add(new Renderer { Model = "block" });
        rival.Set("_Color", blue);
        rival.Set("_Hidden_Color", blue);

        Assert.True(PixelAt(BlockTop).R > .4f);
    }

    [LinuxTheory]
    [InlineData(2, true)]
    [InlineData(6, false)]
    public void TheOwnHeroHasALineRoundHimWhileAnotherFighterIsNear(float distance, bool hasLine)
    {
        // The camera comes close so that a thin line covers whole pixels. The block is .5 wide to
        // each side, so the point at .515 lies just outside its edge.
        camera.Orbit(Vector3.Zero, 0, 89, 5);
        block.StandsOut = true;
        block.Set("_Hidden_Color", Vector4.One);
        new Node("rival") { Position = new Vector3(-distance, 0, 0) }.Add(new Renderer { Model = "block" }).Set("_Hidden_Color", Vector4.One);

        Assert.Equal(hasLine, PixelAt(BlockTop + new Vector3(.515f, 0, 0)).G > .9f);
    }

    [LinuxFact]
    public void GroundOutOfSightHasNoSun()
    {
        // Once a sight mesh is in the scene, ground outside it is dark even where nothing stands
        // in the sun.
        var sight = new Node("sight") { Position = OpenGround, Scale = new Vector3(3) };
        sight.Add(new Renderer { Mesh = Mesh.Square, Material = new Material(Shading.Sight) });

        Assert.False(IsDark(OpenGround));
        Assert.True(IsDark(OpenGround + new Vector3(3, 0, 0)));
    }

    [LinuxFact]
    public void ASecondCameraDrawsItsLayerOverTheFirstOnesPicture()
    {
        (block.Node.Layer, block.Node.Position) = (HiddenLayer, new Vector3(0, -5, 0));
        // The block lies below the ground, with its top at y = -3. Clearing only the depth lets
        // the second camera draw it over the ground while the first picture stays around it.
        camera.Node.Add(new Camera { Order = 1, Layers = 1 << HiddenLayer, Clear = CameraClear.Depth });

        Assert.True(IsRed(new Vector3(0, -3, 0)));
        Assert.False(IsDark(OpenGround));
    }

    [LinuxFact]
    public void AViewAmongWidgetsShowsItsModelsAndTheWorldDoesNot()
    {
        // Widgets are placed from the middle of the screen, so x = -400 puts the centre of the
        // view at pixel 640 - 400 = 240.
        var view = new Node("view") { Position = new Vector3(-400, 0, 0) }.Add(new View3D { Size = new Vector2(200, 200) });
        block.Node.Attach(view.Node);
        Frames();

        Assert.True(IsRed(Screen.Capture()!.GetPixel(240, 360)));
        Assert.False(IsRed(BlockTop));
    }

    [LinuxFact]
    public void APhotoFramesItsModelOnAClearGround()
    {
        var photo = Photo.Of(block.Mesh!, 64, 64);

        Assert.True(IsRed(photo.GetPixel(32, 5)) && IsRed(photo.GetPixel(32, 58)));
        // The block is twice as high as wide, so it nearly fills the height while the sides stay
        // transparent.
        Assert.Equal([0, 0, 1], new[] { photo.GetPixel(32, 0).A, photo.GetPixel(10, 32).A, photo.GetPixel(32, 32).A });
    }

    [LinuxFact]
    public void AModelIsASpriteAndATextureUprightAndInThePaintOfItsPath()
    {
        MountContent(
            ("models/post.model", "box 1 1 1 0000ff\nbox 1 1 1 at 0 1 0 stone"),
            ("paths/post.paths", "Pictures/RedPost -> models/post stone=ff0000"));
        new Node("sprite") { Position = new Vector3(-400, 0, 0) }.Add(new Sprite { SpriteName = "RedPost", Size = new Vector2(200) });
        Frames();

        var (screen, texture) = (Screen.Capture()!, Assets.Load<Texture>("Pictures/RedPost")!);
        // Rows count from the bottom: the sprite spans 260 to 460, so 410 is in the upper box,
        // whose stone the path turns red, and 310 in the blue one.
        Assert.Equal([true, false], new[] { IsRed(screen.GetPixel(240, 410)), IsRed(screen.GetPixel(240, 310)) });
        Assert.True(IsRed(texture.GetPixel(texture.Width / 2, texture.Height * 3 / 4)));
    }

    [LinuxFact]
    public void AMapIsPhotographedWithoutTheActorsAndLeavesTheSceneItsShadows()
    {
        MountContent(("maps/other.map", Yard.Replace("block 0 6", "block 0 0")));
        block.Node.Position = OpenGround;

        var picture = new MapPhoto(Assets.Load<MapPlan>("other")!, Vector3.Zero, 89, 26).Take(64, 64);
        // This draws the scene again after the photo was taken, so shadows left over from the
        // other map would show here.
        Assert.True(IsDark(PropShadow));

        Assert.True(IsRed(picture.GetPixel(32, 32)));
        Assert.InRange(picture.GetPixel(24, 32).R, .01f, .35f);
        // Pixel 49 is where the actor would appear if it were photographed; 24, on the other side,
        // lies in the shadow of the map's block.
        Assert.False(IsRed(picture.GetPixel(49, 32)));
    }

    [LinuxFact]
    public void AFrameMakesNoGarbage()
    {
        var cone = new Mesh("cone");
        new Node("sight").Add(new Renderer { Mesh = cone, Material = new Material(Shading.Sight) });
        new Node("hit").Add(new Particles { Effect = "hit", Loop = true });
        new Node("hero").Add(new Skeleton { Model = "hero-male" }).Node.Add(new Renderer { Model = "hero-male" });
        camera.Bloom = true;

        void Frame()
        {
            // New corners in each frame make the cost of passing on a changed mesh part of the
            // measurement.
            cone.Set([Vector3.Zero, Vector3.UnitZ * Time.FrameCount, Vector3.UnitX], [0, 1, 2]);
            Frames();
        }

        // The first frames may fill caches and grow buffers; only what a settled frame allocates
        // is measured.
        for (var i = 0; i < 3; i++)
            Frame();

        Assert.Equal(0, Garbage(Frame));
    }

    [LinuxFact]
    public void TheNextGameKeepsNothingThatThisOneHasDrawn()
    {
        var mesh = DrawCone();
        RestartEngine();
        GC.Collect();

        Assert.False(mesh.IsAlive);

        // The cone lives in a method of its own that must not be inlined, otherwise a leftover
        // reference on the test's stack could keep it alive through the collection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference DrawCone()
        {
            var cone = new Mesh("cone");
            cone.Set([Vector3.Zero, Vector3.UnitZ, Vector3.UnitX], [0, 1, 2]);
            new Node("cone").Add(new Renderer { Mesh = cone });
            Frames();
            return new WeakReference(cone);
        }
    }

    protected override void End() => window.Dispose();

    /// <summary>
    /// Green is limited too, so that bright stone or white does not pass for red.
    /// </summary>
    static bool IsRed(Color pixel) => pixel is { R: > .4f, G: < .35f };

    bool IsRed(Vector3 place) => IsRed(PixelAt(place));

    bool IsDark(Vector3 place) => PixelAt(place).R < .35f;

    Color PixelAt(Vector3 place)
    {
        // A frame is run first, so changes made just before the question are in the picture.
        Frames();
        var pixel = camera.ToScreen(place);
        return Screen.Capture()!.GetPixel((int)pixel.X, (int)pixel.Y);
    }
}

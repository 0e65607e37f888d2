namespace Tour;

/// <summary>A picture is dragged and zoomed behind its frame, and what the frame shows becomes the profile picture.</summary>
sealed class ProfilePictureStop : Stop
{
    public override void Visit(Stage stage)
    {
        stage.Backdrop();
        var editor = Prefab.Parse("""
            PinchZoomScroll : panel
              widget rectParent fill
                panel frame -160,0 360x360 clip
                  picture targetImage 420x420
              picture profileImage 240,0 160x160
            """).Spawn().Get<PinchZoomScroll>()!;
        editor.targetImage.Texture = SpriteAtlas.ToTexture("PlayerIcon_101", 512);

        var middle = Ui.ToScreen(editor.targetImage.Bounds.Center);
        Inject.Press(middle);
        for (var step = 1; step <= 4; step++)
        {
            stage.Play(0.05);
            Inject.Move(middle + step * new Vector2(10, -8));
        }

        stage.Play(0.05);
        Inject.Release(middle + new Vector2(40, -32));
        stage.Play(0.1);

        // The crop reads the screen, so the frame in which the wheel turns must be drawn.
        Inject.Wheel(middle, 3);
        stage.Shoot();
    }
}

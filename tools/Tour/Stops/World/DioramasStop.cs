namespace Tour;

/// <summary>Every diorama, at the size for which it was staged.</summary>
sealed class DioramasStop : Stop
{
    public override void Visit(Stage stage)
    {
        var (width, height) = (Screen.Width, Screen.Height);
        foreach (var name in Diorama.Names)
        {
            var diorama = Diorama.Build(name);
            Screen.SetSize(diorama.Picture.Width, diorama.Picture.Height);
            stage.Play(.1);
            stage.Shoot(name);
            diorama.Root.DestroyNow();
        }

        Screen.SetSize(width, height);
    }
}

/*
 * Builds each diorama under "stills/", plays it to its moment and saves what its camera sees under
 * the name without that folder. DioramasStop leaves out the same Names.
 */
namespace Tour;

/// <summary>Photographs the dioramas that the game shows as sprites, as files for <c>content/sprites/stills</c>.</summary>
sealed class StillsStop : Stop
{
    const string Folder = "stills/";

    public static IEnumerable<string> Names => Diorama.Names.Where(name => name.StartsWith(Folder, StringComparison.Ordinal));

    public override void Visit(Stage stage)
    {
        foreach (var name in Names)
        {
            var diorama = Diorama.Build(name);
            DioramasStop.PlayTo(diorama.Moment);
            // Without pictures the diorama is still built and played, so a check covers it too.
            if (stage.TakesPictures)
                stage.Save(diorama.Camera.Photograph(diorama.Picture.Width, diorama.Picture.Height), name[Folder.Length..]);

            diorama.Root.DestroyNow();
        }
    }
}

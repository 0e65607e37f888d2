namespace Bench;

/// <summary>
/// A player who owns everything looks through the collection's armour and through the equipment page, of whose items no picture
/// was taken yet: the longest frame, and the garbage of an ordinary frame when the lists are scrolled for the second time.
/// </summary>
sealed class Catalogue : Measurement
{
    const double SecondsAtRest = 1;

    public override string[] Names => ["lobby.catalogue", "lobby.catalogue.alloc"];

    public override void Take(Report report)
    {
        using var drawing = new DroppedDraws();
        using var play = new Playthrough();
        var visits = new LobbyVisits(play);
        var frames = new WatchedFrames(play);
        frames.Milliseconds.Clear();

        var collection = (DictionaryWindow)visits.Open(LobbyTarget.Dictionary);
        collection.controller.mainTabController.SetTab(1);
        play.Seconds(SecondsAtRest);
        var garbage = Scroll(collection.controller.cards.scrollView);
        visits.Leave(LobbyTarget.Dictionary);

        var equipment = (EquipmentWindow)visits.Open(LobbyTarget.Equipment);
        play.Seconds(SecondsAtRest);
        garbage = Math.Max(garbage, Scroll(equipment.equipmentListController.scrollView));

        report.Hitch("lobby.catalogue", frames.Milliseconds.Max());
        report.Figure("lobby.catalogue.alloc", garbage, "bytes");

        double Scroll(Scroll list)
        {
            LobbyPages.ScrollToEnd(play, list);
            play.Seconds(SecondsAtRest);
            list.ResetPosition();
            play.Seconds(SecondsAtRest);
            return LobbyPages.GarbageOf(frames, () => LobbyPages.ScrollToEnd(play, list));
        }
    }
}

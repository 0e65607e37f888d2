/*
 * Animates the change from one board of cards to the next. Suffle starts PlaySuffle, which flies
 * the backs of the unopened cards to this node, pauses, deals backs in the new colours to all
 * places and then calls onFinished. The flying backs are child sprites of this node, one for each
 * card, and serve both ways. Touches are blocked until the last back is hidden.
 */
namespace Client;

/// <summary>The place of the pile. From here the cards of the next board are dealt, once those of the last are gathered.</summary>
public sealed class CardShuffle : Component
{
    const float GatherSeconds = 0.3f;
    const float DealSeconds = 0.5f;
    const float PauseSeconds = 0.5f;

    /// <param name="nextBacks">The colours of the cards that are dealt.</param>
    public void Suffle(IReadOnlyList<GachaBoardElement> cards, IReadOnlyList<Color> nextBacks, Node pile, Action onFinished) =>
        Run(PlaySuffle(cards, nextBacks, pile, onFinished), nameof(PlaySuffle));

    /// <summary>A shuffle that is cut short leaves no card in the air.</summary>
    protected override void OnHide()
    {
        foreach (var back in Node.Children)
            back.Active = false;
    }

    static void Fly(Sprite back, Color color, Node from, Node to, float seconds, Action? landed = null)
    {
        (back.Color, back.Node.Active, back.Node.WorldPosition) = (color, true, from.WorldPosition);
        var flight = Tween.MoveInWorld(back.Node, to.WorldPosition, seconds, Ease.InOutCubic);
        if (landed != null)
            flight.Then(landed);
    }

    static void PlayCardSound() => UiSound.Play(eSound.Card_Realese);

    IEnumerator<Wait> PlaySuffle(
        IReadOnlyList<GachaBoardElement> cards, IReadOnlyList<Color> nextBacks, Node pile, Action onFinished)
    {
        using (DialogManager.BlockTouches(isSeen: false))
        {
            // The same index joins a back, its card and its next colour, so nextBacks needs at
            // least as many entries as cards.
            var backs = Lists.Bind(Node, cards, (Sprite back, GachaBoardElement _) => back.Node.Active = false);
            // Dealing is spread over about a second whatever the number: 20 cards start 0.05
            // seconds apart.
            var between = Wait.Seconds(1f / cards.Count);
            pile.Active = true;
            for (var i = 0; i < cards.Count; i++)
            {
                cards[i].SetEmpty();
                // An opened card is emptied like the others but has no back to send to the pile,
                // and costs no wait.
                if (cards[i].IsOpend)
                    continue;

                Fly(backs[i], cards[i].backThumbnail.Color, cards[i].Node, Node, GatherSeconds, PlayCardSound);
                yield return between;
            }

            // This pause outlasts the flight of 0.3 seconds, so the last back has landed before
            // all are hidden.
            yield return Wait.Seconds(PauseSeconds);
            backs.ForEach(back => back.Node.Active = false);

            // Dealing runs from the last place to the first and includes the places of cards that
            // were open.
            for (var i = cards.Count - 1; i >= 0; i--)
            {
                PlayCardSound();
                Fly(backs[i], nextBacks[i], Node, cards[i].Node, DealSeconds);
                yield return between;
            }

            pile.Active = false;
            yield return Wait.Seconds(PauseSeconds);
            backs.ForEach(back => back.Node.Active = false);
        }

        // The call stands outside the using block, so touches are released before the caller goes
        // on.
        onFinished();
    }
}

/*
 * Keeps two lists: the medals the battle will show, given to Set, and those awarded so far. Set
 * sizes the grid by the first list and leaves it empty; each Award then adds one medal, redraws
 * the slots and plays the drop into the leftmost. The frame update shows the scroll arrows by the
 * first list's size and the scroll position.
 */
using Brimzel.Design;

namespace Client;

/// <summary>The medals of a battle. Each new one enters at the left and pushes the others along.</summary>
public sealed class MedalRow : Component
{
    const int ACHIEVEMENTSIZE_MIN = 6;

    /// <summary>What the enlarged medal takes to shrink into its place.</summary>
    const float DropSeconds = 0.15f;

    public Scroll achievementScrollView = null!;
    public Grid achievementGrid = null!;
    public AchievementScale achievementScale = null!;
    public Node leftButton = null!;
    public Node rightButton = null!;
    public Node medalGroup = null!;
    public Label medalCount_gold = null!;
    public Label medalCount_silver = null!;
    public Label medalCount_bronze = null!;

    /// <summary>
    /// Newest first, so that the index in this list is also the slot in the grid.
    /// </summary>
    readonly List<BattleAchievement> awarded = [];

    public IReadOnlyList<BattleAchievement> Medals { get; private set; } = [];

    /// <summary>Makes room for these medals and counts them; none is shown yet.</summary>
    public void Set(IReadOnlyList<BattleAchievement> medals)
    {
        Medals = medals;
        // Cleared before the redraw, else medals of an earlier set would fill the new slots.
        awarded.Clear();
        medalCount_gold.Text = Count(eAchievementGrade.Gold);
        medalCount_silver.Text = Count(eAchievementGrade.Silver);
        medalCount_bronze.Text = Count(eAchievementGrade.Bronze);
        Redraw();

        string Count(eAchievementGrade grade) => medals.Count(medal => medal.Grade == (int)grade).ToString("n0");
    }

    public void Award(BattleAchievement medal)
    {
        awarded.Insert(0, medal);
        // The redraw has already bound the new medal to slot 0, so the effects below play on its
        // own place.
        var slot = Redraw()[0];
        slot.Enable_First();
        slot.EnableEffect();
        achievementScale.SetAchievement(medal);
        After(DropSeconds, slot.Enable_Second);
    }

    /// <param name="direction">−1 or 1.</param>
    public void OnClickArrow(int direction)
    {
        // The scroll amount covers only the medals out of view: with 10 medals and 6 places a
        // click moves it by 1/4. At exactly six the divisor would be 0, and it is the hiding of
        // the arrows in Frame that keeps clicks away then.
        var oneMedal = 1f / (Medals.Count - ACHIEVEMENTSIZE_MIN);
        achievementScrollView.Amount = Maths.Clamp01(achievementScrollView.Amount + (direction * oneMedal));
    }

    protected override void Frame()
    {
        var overflows = Medals.Count > ACHIEVEMENTSIZE_MIN;
        // An arrow goes once its end is nearer than one medal's share: with 10 medals the left one
        // shows from 0.1 and the right one up to 0.9.
        leftButton.Active = overflows && achievementScrollView.Amount >= 1f / Medals.Count;
        rightButton.Active = overflows && achievementScrollView.Amount <= 1 - 1f / Medals.Count;
    }

    /// <summary>
    /// Binds at least six slots, so a short row still shows its empty places; a slot beyond the
    /// awarded medals gets no medal.
    /// </summary>
    List<ResultAchievementElement> Redraw() => Lists.Bind(
        achievementGrid,
        Enumerable.Range(0, Math.Max(Medals.Count, ACHIEVEMENTSIZE_MIN)),
        (ResultAchievementElement slot, int index) => slot.SetAchievement(awarded.ElementAtOrDefault(index)));
}

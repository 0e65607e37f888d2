/*
 * Plays timed sequences as iterators that the scene runs, each yield handing back control for the
 * given time. The two public methods start the buff sequences, which show buffs flying to the bar
 * and then refresh the stats and the display through RefreshBuffs. The footprints run in an
 * endless loop that BattleStart starts and BattleLeave stops by name.
 */
using Brimzel.String.Notification;
using Tolvan;
using TolvanBattle;

// The small sequences that the scene plays: buffs that fly to the screen's buff bar, and footprints.
public sealed partial class GameSceneManager
{
    const float SpecialRelicStartHeight = 50;
    const float SpecialRelicEffectTime = 1;
    const float BuffFlightTime = 0.7f;
    const float BuffFlightInterval = 0.1f;
    const float FootMarkInterval = 0.3f;

    /// <summary>Presents a buff that a supply has given.</summary>
    public void GetSpecialRelicBuff(BattleHero target, BuffInfo buffInfo) => Run(PresentSpecialRelic(target, buffInfo));

    /// <summary>Presents the buffs of a relic, when it is the player who took it.</summary>
    public void GetRelicProcess(DungeonComponentBase? relic, RelicGetA protocol)
    {
        // A relic that is gone, a message without buffs or another hero as taker shows nothing.
        if (relic != null && protocol.MeBuffs is { } buffs && Heroes.FindHero(protocol.HeroIndex) is { IsMe: true } taker)
            Run(PresentRelic(taker, relic.Node.WorldPosition, buffs));
    }

    /// <summary>
    /// The stat is compared with the squared speed, which spares a root: a value of 9 is reached at
    /// speed 3.
    /// </summary>
    static bool LeavesFootMark(BattleHero hero) =>
        hero is { IsDead: false, IsGroggy: false, RidesWheel: false, IsTransformed: false }
        && hero.MoveController.Velocity.LengthSquared() >= hero.Stat.PrintFootMarkSpeed;

    static IEnumerator<Wait> PrintHeroFootMark()
    {
        while (true)
        {
            yield return Wait.Seconds(FootMarkInterval);

            if (Heroes.MyHero is { } myHero && LeavesFootMark(myHero))
                GameResourcePool.Instance.PrintFootMark(myHero);

            // Without a camera target there is no one to judge the bushes by, so the others leave
            // no prints this time.
            if (HeroCameraController.Current?.Target is not { } viewer)
                continue;

            foreach (var hero in Heroes.OtherHeros.Values)
            {
                // Prints of a hero hidden in a bush would give his place away to the viewer.
                if (LeavesFootMark(hero) && !viewer.IsTargetHideOnBush(hero))
                    GameResourcePool.Instance.PrintFootMark(hero);
            }
        }
    }

    IEnumerator<Wait> PresentSpecialRelic(BattleHero target, BuffInfo buffInfo)
    {
        if (!target.IsMe)
            yield break;

        // A dead target gets no row and so no type: both branches are passed over, and only the
        // wait and the refresh remain.
        var row = target.IsDead ? null : ConditionEffectData.Instance.GetData(buffInfo.DataIndex);
        var type = (eConditionType?)row?.ConditionType;
        if (type == eConditionType.WideSlow)
        {
            SoundManager.Instance.Play(eSound.SpecialRelic1);
        }
        else if (type is eConditionType.CreditGetRate or eConditionType.RelicDebufRateAdd or eConditionType.SightLenAbsolute)
        {
            BattleScreen.ShowSpecialRelicEffect((int)type);
            yield return Wait.Seconds(SpecialRelicEffectTime);

            var buffs = target.BuffMgr.Buffs;
            // Looks up the buff by its data row, after the wait, since the list may have changed.
            // If it is not there the last place is used: of four buffs index 3, handed on as 4.
            var slot = buffs.FindIndex(buff => buff.ConditionData == row) is >= 0 and var found ? found : buffs.Count - 1;
            // Starts above the hero's place on the screen, but at a fixed Y.
            var from = GameSceneUIController.OnScreen(target.Node.WorldPosition) with { Y = SpecialRelicStartHeight };
            BattleScreen.GetSpecialRelic(buffInfo, from, slot + 1, null);
        }

        // Holds for all condition types, so the stats change at the same delay even where nothing
        // flew.
        yield return Wait.Seconds(BuffFlightTime);

        RefreshBuffs(target);
    }

    IEnumerator<Wait> PresentRelic(BattleHero taker, Vector3 relicPlace, List<BuffInfo> buffs)
    {
        foreach (var (slot, buff) in buffs.Index())
        {
            // Only the last buff carries the callback, so three buffs cause one sound and one
            // refresh. An empty list causes neither.
            Action? onLanded = slot == buffs.Count - 1 ? LastBuffLanded : null;
            BattleScreen.GetRelic(buff, GameSceneUIController.OnScreen(relicPlace), slot, onLanded);
            yield return Wait.Seconds(BuffFlightInterval);
        }

        var names = buffs.Select(buff =>
            GameTextManager.GetText(ConditionEffectData.Instance.GetData(buff.DataIndex)?.NameKey ?? ""));
        Notices.ShowRelicGetNotification(GameTextManager.GetText(GameTextTag.relic_Effect_Text), string.Join(", ", names));

        void LastBuffLanded()
        {
            SoundManager.Instance.Play(eSound.Object10);
            RefreshBuffs(taker);
        }
    }

    void RefreshBuffs(BattleHero myHero)
    {
        // The stats come first, so that whoever hears the message reads the new ones.
        myHero.BuffMgr.UpdateBuffStat();
        Post(GameMessage.UpdateBuffState);
    }
}

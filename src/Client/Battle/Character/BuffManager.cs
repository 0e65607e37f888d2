/*
 * Joins a character to the BuffBook that holds its buffs, stacks and stats. Calls from the game
 * are handed to the book, which is updated once a frame and reads the clock and the owner's state
 * back through IBuffHolder. The book's callbacks through the same interface start, prolong and end
 * effects, queue notices above the character and post changes for the player's own character.
 * Owner has to be set before any of this runs, since the callbacks read it.
 */
using Brimzel.Design;
using Brimzel.String.Notification;
using Tolvan;
using Character = Brimzel.Character.Character;

/// <summary>A character's buffs in the scene: keeps its <see cref="BuffBook"/> running, and shows their effects and notices.</summary>
public sealed class BuffManager : Component, IBuffHolder
{
    const string None = "none";
    const string NoticeRoutine = "BuffTextQueueProcess";
    const float NoticePause = 0.5f;

    readonly Queue<string> notices = [];
    /// <summary>
    /// A list of pairs, because one buff can show two effects at once.
    /// </summary>
    readonly List<(Buff Buff, EffectSystem Effect)> visuals = [];

    public BuffManager() => Book = new BuffBook(DesignDataManager.Tables, this);

    public Character Owner { get; set; } = null!;
    public BuffBook Book { get; }
    public List<Buff> RelicBuffs => Book.RelicBuffs;
    public List<Buff> Buffs => Book.Buffs;
    public List<Buff> PersonalBuff => Book.PersonalBuffs;
    public Dictionary<eConditionType, GearBuffStack> GearBuffStackCnt => Book.Stacks;
    public BuffStat Stat => Book.Stat;

    DateTime IBuffHolder.Now => GameConfig.NowTime;
    bool IBuffHolder.IsDead => Owner.IsDead;
    /// <summary>
    /// An owner that is not a hero counts as having 0 hit points and no hero stats.
    /// </summary>
    float IBuffHolder.HitPoint => OwnerInfo?.SyncInfo.HitPoint ?? 0;
    HeroStats? IBuffHolder.HeroStats => OwnerInfo?.HeroStat;

    Brimzel.Character.HeroInfo? OwnerInfo => (Owner as Brimzel.Character.Hero)?.HeroInfo;

    public void AddBuff(BuffInfo info, bool isUpdateBuffStat) => Book.Add(info, isUpdateBuffStat);

    public void AddBuff(int id) => Book.Add(id);

    public void AddPersonalBuff(int id) => Book.AddPersonal(id);

    public void ReplaceRelicBuff(List<BuffInfo> infos, bool isUpdateBuffStat) => Book.ReplaceRelicBuffs(infos, isUpdateBuffStat);

    public void ResetRelicBuff() => Book.DropRelicBuffs();

    public void RemoveBuff(eConditionSide side) => Book.Remove(side);

    public void UpdateBuffStat() => Book.Refold();

    public void AddToBuffStat(Buff buff) => Book.Fold(buff);

    public void UpdateFromAction(eBuffUpdateAction action) => Book.Spend(action);

    public void SetGearBuffStackCnt(ConditionEffect row, sbyte count) => Book.SetStack(row, count);

    public bool AddGearBuffStackCnt(ConditionEffect row, int count) => Book.AddToStack(row, count);

    public void ResetGearBuffStackCnt(Dictionary<byte, GearBuffStackInfo>? infos) => Book.RestoreStacks(infos);

    public void ResetBuffManager(List<BuffInfo>? buffs, List<BuffInfo>? relicBuffs)
    {
        // Has to come before the restoring, or it would wipe the buffs just put back.
        Clear();
        Book.Restore(buffs, relicBuffs);
    }

    public void Clear()
    {
        notices.Clear();
        // Left running, the routine would sit out its pause, and the next notice would have to
        // wait for it.
        Stop(NoticeRoutine);
        Book.Clear();
    }

    public void BuffTextKeyNoticeEffect(string key)
    {
        // In a team deathmatch other characters' notices are left out; in other matches they show
        // too.
        if (IsNamed(key) && (Owner.IsMe || ModelCenter.Battle.MatchType != eBattleMatchType.TeamDeathMatch))
            BuffTextNoticeEffect(GameTextManager.GetText(key));
    }

    public void BuffTextNoticeEffect(string text)
    {
        if (!IsShown)
            return;

        notices.Enqueue(text);
        // One routine serves the whole queue, so a text that arrives during a pause waits its turn
        // instead of covering the last.
        if (!IsRunning(NoticeRoutine))
            Run(BuffTextQueueProcess(), NoticeRoutine);
    }

    protected override void LateFrame() => Book.Update();

    void IBuffHolder.OnRefolded() => Owner.UpdateBuffStat();

    void IBuffHolder.OnGranted(ConditionEffect row) => BuffTextKeyNoticeEffect(row.CharacterNoticeKey);

    void IBuffHolder.OnUnknownBuff(int id) => Log.Once($"There is no condition effect {id}.");

    void IBuffHolder.OnBuffsChanged() => Post(GameMessage.UpdateBuffState);

    void IBuffHolder.OnStacksChanged() => Post(GameMessage.UpdateDamageBuffStack);

    void IBuffHolder.OnBegun(Buff buff)
    {
        Show(buff, buff.ConditionData.ResourceName);
        Show(buff, buff.ConditionData.ResourceName2);
    }

    void IBuffHolder.OnProlonged(Buff buff)
    {
        foreach (var visual in visuals)
        {
            // The loop runs on after a match, as the buff's second effect needs the new end too.
            // Without a time limit there is no end to move.
            if (visual.Buff == buff && buff.IsTimed)
                visual.Effect.UpdateDurationTime(buff.ExpireTime);
        }
    }

    void IBuffHolder.OnEnded(Buff buff, bool playsOut)
    {
        // Runs backwards so that a removal does not shift entries still to be checked.
        for (var i = visuals.Count - 1; i >= 0; i--)
        {
            if (visuals[i].Buff != buff)
                continue;

            var effect = visuals[i].Effect;
            // Taken out before the stop, so if that raises onFinished, its handler finds nothing
            // left to remove. An effect that plays out is merely no longer tracked.
            visuals.RemoveAt(i);
            if (!playsOut)
                effect.Stop();
        }
    }

    void Show(Buff buff, string name)
    {
        // No time left means a looping effect, which is shown only while the buff has a count: 0
        // seconds with a count of 3 loops, 0 with 0 shows nothing, and 5 seconds plays for 5
        // whatever the count.
        var loops = buff.RemainTime <= 0;
        if (!IsNamed(name) || (loops && buff.Count <= 0))
            return;

        // The second group is that of the owner's own weapon.
        var seconds = loops ? 0 : (float)buff.RemainTime;
        var effect = Owner.Effect(ePrefabResourceType.Character_Common, name, seconds, isLoop: loops)
            ?? Owner.Effect(ePrefabResourceType.None, name, seconds, isLoop: loops);
        if (effect is null)
            return;

        // It may stop before its buff does, and the pool then lends it to another character.
        visuals.Add((buff, effect));
        effect.onFinished += () => visuals.Remove((buff, effect));
    }

    IEnumerator<Wait> BuffTextQueueProcess()
    {
        while (notices.TryDequeue(out var text))
        {
            // Only a text that was really shown earns the half-second pause; one that could not be
            // shown is dropped and the next is tried at once.
            if (FollowHUDUIPool.Instance?.TextEffect(Owner, eTextEffectType.Buff, text, isLeft: false) == true)
                yield return Wait.Seconds(NoticePause);
        }
    }

    void Post(string name)
    {
        if (Owner.IsMe)
            NotificationCenter.Instance.PostNotification(this, name);
    }

    /// <summary>
    /// The data marks a missing name by an empty text or by "none", in exactly this lower case.
    /// </summary>
    static bool IsNamed(string name) => name is not ("" or None);
}

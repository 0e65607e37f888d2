/*
 * Forwards combat requests to the battle connection, one short method for each kind, without
 * checking the values. The property that a method goes through decides whether its request is
 * sent: Remote, Local and Either are reached by ?., so a request is dropped without an error when
 * that property is null. Callers get no sign of whether anything went out.
 */
using Brimzel.Character;
using Tolvan;
using TolvanBattle;

// Requests about what the characters driven here do.
public sealed partial class BattleNetManager
{
    public void SendHeroSync(HeroSyncQ protocol) => Remote?.SendHeroSyncQ(protocol);

    public void SendHeroBState(HeroBStateQ protocol) => Either?.SendHeroBStateQ(protocol);

    public void SendHeroAState(HeroAStateQ protocol) => Remote?.SendHeroAStateQ(protocol);

    /// <summary>
    /// The attacker comes before the target; both are short, so swapping them still compiles. A
    /// null sync is passed on as it is.
    /// </summary>
    public void SendAttackDamage(
        eAttackTryType type, short attacker, short target, eAttackNum attackNum, int hitReferenceId, SyncInfoPos? sync) =>
        Either?.SendAttackDamageQ(type, attacker, target, attackNum, hitReferenceId, sync);

    public void SendForceMove(short characterIndex, float posX, float posZ, float angleY) =>
        Either?.SendForceMoveQ(characterIndex, posX, posZ, angleY);

    public void SendDirectionMove(
        short index, SyncInfoPos syncInfo, float degree, float time, float distance, CharacterMove.EaseType easyType,
        bool isMovePhysics) =>
        Remote?.SendDirectionMoveQ(index, syncInfo, degree, time, distance, easyType, isMovePhysics);

    public void SendCharacterFall(short characterIndex) => Remote?.SendCharacterFallQ(characterIndex);

    public void SendGroggyAwake(short doHeroIndex, short awakeHeroIndex) => Remote?.SendGroggyAwakeQ(doHeroIndex, awakeHeroIndex);

    /// <summary>
    /// The type of targets alone selects this form over the one for a single target. An empty list
    /// is not held back here.
    /// </summary>
    public void SendAttackDamage(
        eAttackTryType type, short attacker, IReadOnlyList<short> targets, eAttackNum attackNum, int hitReferenceId,
        SyncInfoPos? sync) =>
        Either?.SendAttackDamageQ(type, attacker, targets, attackNum, hitReferenceId, sync);

    public void SendAttackDamageRect(
        eAttackTryType type, short attacker, IReadOnlyList<short> targets, eAttackNum attackNum, int hitReferenceId,
        SyncInfoPos? sync, float centerX, float centerZ, float sizeX, float sizeZ) =>
        Either?.SendAttackDamageRectQ(type, attacker, targets, attackNum, hitReferenceId, sync, centerX, centerZ, sizeX, sizeZ);

    /// <summary>
    /// Has the same parameter types as SendAttackDamageRect, so the compiler cannot catch a mix-up:
    /// closing values of 2 and 6 are a radius and an angle here, but sizeX and sizeZ there.
    /// </summary>
    public void SendAttackDamageCircle(
        eAttackTryType type, short attacker, IReadOnlyList<short> targets, eAttackNum attackNum, int hitReferenceId,
        SyncInfoPos? sync, float centerX, float centerZ, float radius, float angle) =>
        Either?.SendAttackDamageCircleQ(
            type, attacker, targets, attackNum, hitReferenceId, sync, centerX, centerZ, radius, angle);

    /// <summary>
    /// Goes through Local alone. The indices are copied into the message, so the caller may reuse
    /// its list; when Local is null, no message is built and the list is not read.
    /// </summary>
    public void SendProjectileHit(IReadOnlyList<short> characterIndexs, short projectileIndex) =>
        Local?.Send(new ProjectileHitQ { CharacterIndexs = [.. characterIndexs], ProjectileIndex = projectileIndex });

    public void SendPlayItemUse(short doHeroIndex, SyncInfoPlayItem playItemInfo) =>
        Either?.SendPlayItemUseQ(doHeroIndex, playItemInfo);

    public void SendSpecialSkillUse(short doHeroIndex, SyncInfoSpecialSkill infoSpecialSkill) =>
        Either?.SendSpecialSkillUseQ(doHeroIndex, infoSpecialSkill);

    public void SendSpecialSkillFire(short doHeroIndex, SyncInfoSpecialSkill infoSpecialSkill) =>
        Either?.SendSpecialSkillFireQ(doHeroIndex, infoSpecialSkill);

    public void SendSpecialSkillTarget(short doHeroIndex, short targetIndex) =>
        Either?.SendSpecialSkillTargetQ(doHeroIndex, targetIndex);

    public void SendSpecialSkillBuff(
        short doHeroIndex, IReadOnlyList<int> conditionEffectIds, IReadOnlyList<short> buffCharacterIndexs) =>
        Either?.SendSpecialSkillBuffQ(doHeroIndex, conditionEffectIds, buffCharacterIndexs);

    public void SendSpecialSkillBuffRect(
        short doHeroIndex, IReadOnlyList<int> conditionEffectIds, IReadOnlyList<short> buffCharacterIndexs,
        float characterAngleY, float centerX, float centerZ, float sizeX, float sizeZ) =>
        Either?.SendSpecialSkillBuffRectQ(
            doHeroIndex, conditionEffectIds, buffCharacterIndexs, characterAngleY, centerX, centerZ, sizeX, sizeZ);

    /// <summary>
    /// The character's angle comes ahead of the centre. The floats 90, 3, 4, 2, 6 mean a character
    /// angle of 90, a centre at 3 and 4, a radius of 2 and an angle of 6; SendSpecialSkillBuffRect
    /// accepts the same five, but takes 2 and 6 as sizes.
    /// </summary>
    public void SendSpecialSkillBuffCircle(
        short doHeroIndex, IReadOnlyList<int> conditionEffectIds, IReadOnlyList<short> buffCharacterIndexs,
        float characterAngleY, float centerX, float centerZ, float radius, float angle) =>
        Either?.SendSpecialSkillBuffCircleQ(
            doHeroIndex, conditionEffectIds, buffCharacterIndexs, characterAngleY, centerX, centerZ, radius, angle);
}

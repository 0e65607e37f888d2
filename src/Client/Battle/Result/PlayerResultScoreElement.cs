/*
 * Extends the shared score row with a background by side, the weapon's awakening and level, and
 * the deaths. The base fills its part first, and the additions follow, also for an empty row.
 */
using Score = BattleModel.BattleScore;

/// <summary>A row of a team's column, which also tells the weapon's level and awakening, and the deaths.</summary>
public sealed class PlayerResultScoreElement : PlayerScoreRow
{
    static readonly Color _colorMyTeam = Color.FromBytes(16, 66, 105);
    static readonly Color _colorEnemyTeam = Color.FromBytes(111, 22, 22);
    static readonly Color _colorEmpty = Color.FromBytes(77, 77, 77);

    public Node awakening1 = null!;
    public Node awakening2 = null!;
    public Label level = null!;
    public Label death = null!;

    public override void Set(Score? score)
    {
        base.Set(score);
        background.Color = score is null ? _colorEmpty : score.IsMyTeam() ? _colorMyTeam : _colorEnemyTeam;
        ItemLooks.ShowAwakening(score?.weaponModel?.Awakening, awakening1, awakening2);
        // A missing score or weapon gives null, which prints as empty text and so clears what the
        // row showed before.
        level.Text = $"{score?.weaponModel?.Level}";
        death.Text = $"{score?.death}";
        if (score?.weaponModel?.EquipmentData is { } weapon)
            weaponIcon.ShowWeaponKind(weapon);
    }
}

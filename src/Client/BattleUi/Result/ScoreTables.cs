/*
 * Shows the scores in ModelCenter.Battle.BattleScores as a ranking or as two team columns. Both
 * tables hand each score to a row, whose base class fills the player's icon, name, weapon and
 * kills. The derived rows call that base first and then add or replace their own labels. A null
 * score is valid throughout and gives an empty row.
 */
using Tolvan;
using TolvanBattle;
using Score = BattleModel.BattleScore;

/// <summary>The final ranking of a team death match, a row a rank, coloured by team.</summary>
public sealed class ResultRankTable : Component
{
    public BattleEndObserverPlayerScore[] battleEndObserverPlayerScores = [];

    public void OnClickHideTrigger() => Node.Active = false;

    protected override void OnCreate()
    {
        foreach (var (index, row) in battleEndObserverPlayerScores.Index())
        {
            // Row 0 looks for rank 1, row 1 for rank 2, and so on. A rank that nobody holds gives
            // null, and of several scores with one rank the first is taken.
            var score = ModelCenter.Battle.BattleScores.Values.FirstOrDefault(score => score.rank == index + 1);
            row.Set(score);
            // An empty row keeps the background it came with.
            if (score is not null)
                row.SetBackground($"SpectatorMode_Result_Userslot_team_{(score.IsMyTeam() ? "blue" : "red")}");
        }
    }
}

/// <summary>The scores of both teams side by side, opened and closed by a button.</summary>
public sealed class ResultScoreTable : Component
{
    public Node main = null!;
    public Grid myTeamGroup = null!;
    public Grid enemyTeamGroup = null!;

    public void OnClickOpenButton() => main.Active = !main.Active;

    protected override void OnStart()
    {
        // A lookup gives an empty sequence for a missing key, so a side without players needs no
        // check.
        var sides = ModelCenter.Battle.BattleScores.Values.ToLookup(score => score.IsMyTeam());
        Lists.Bind(myTeamGroup, sides[true], (PlayerResultScoreElement row, Score score) => row.Set(score));
        Lists.Bind(enemyTeamGroup, sides[false], (PlayerResultScoreElement row, Score score) => row.Set(score));
    }
}

/// <summary>A player in a table of scores: icon, name, weapon and kills.</summary>
public abstract class PlayerScoreRow : Component
{
    public Sprite background = null!;
    public Node player = null!;
    public UserIconInfo userIconInfo = null!;
    public Label nickname = null!;
    public Sprite weaponBackground = null!;
    public Sprite weaponIcon = null!;
    public Label weaponName = null!;
    public Label kill = null!;

    /// <summary>Without a score the row stays empty.</summary>
    public virtual void Set(Score? score)
    {
        player.Active = score is not null;
        if (score is null)
            return;

        // A score may lack icon data; the icon is then left as it is and the nickname below
        // becomes empty.
        if (score.playerIconInfo is { } icon)
            userIconInfo.Set(score.playerId, icon.SelPIcon, icon.League, null, null, icon.PhotoUrl);

        nickname.Text = score.playerIconInfo?.Nickname ?? "";
        kill.Text = $"{score.kill}";
        weaponBackground.Node.Active = weaponName.Node.Active = score.weaponModel is not null;
        if (score.weaponModel?.EquipmentData is not { } weapon)
            return;

        var rarity = (eEquipmentRarity)weapon.Rarity;
        // The sprite's name is built from the enum member's name: Legend gives
        // "Userslot_Grade_BG_Legend". Renaming a rarity would break the lookup.
        weaponBackground.SpriteName = $"Userslot_Grade_BG_{rarity}";
        weaponIcon.SpriteName = EquipmentUtil.GetCategoryIconSpriteName(eEquipType.Weapon, weapon.EquipmentCategory);
        weaponName.Text = GameTextManager.GetText(weapon.NameKey);
        EquipmentColorUIThemaController.Instance.SetColorChanger(weaponName, rarity, 1);
    }
}

/// <summary>A row of a table by rank.</summary>
public sealed class BattleEndObserverPlayerScore : PlayerScoreRow
{
    public Label rankLabel = null!;

    public override void Set(Score? score)
    {
        base.Set(score);
        rankLabel.Text = score is null ? "-" : $"{score.rank}";
    }

    /// <summary>Rank and kills are the server's word.</summary>
    public void Set(BattleEndObserverUnit unit, Score score)
    {
        // Calls the base, not the override above, and comes first: it writes the score's own
        // kills, which the unit's count then replaces.
        base.Set(score);
        (rankLabel.Text, kill.Text) = ($"{unit.BattleRank}", $"{unit.KillCount}");
    }

    public void SetBackground(string spriteName) => background.SpriteName = spriteName;
}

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

    /// <summary>
    /// Runs through for a null score too: both comparisons become false, and a null in an
    /// interpolated string gives empty text, so markers and labels clear themselves.
    /// </summary>
    public override void Set(Score? score)
    {
        base.Set(score);
        background.Color = score is null ? _colorEmpty : score.IsMyTeam() ? _colorMyTeam : _colorEnemyTeam;
        // At most one marker lights up: the first for Normal, the second for Great, neither for
        // another awakening or no weapon.
        awakening1.Active = score?.weaponModel?.Awakening == eEquipmentAwakening.Normal;
        awakening2.Active = score?.weaponModel?.Awakening == eEquipmentAwakening.Great;
        level.Text = $"{score?.weaponModel?.Level}";
        death.Text = $"{score?.death}";
    }
}

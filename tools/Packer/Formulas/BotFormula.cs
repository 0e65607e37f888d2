namespace Content;

/// <summary>Gives each bot behaviour a male and a female body: 101 and 102 for the clumsiest, and so on upwards.</summary>
sealed class BotFormula : Formula
{
    const int FirstId = 101;

    /// <summary>
    /// The hit points of a hero without armour, times this, by behaviour. The pace of a match hangs on it: as frail as players
    /// are, the bots would wipe each other out in the first minute.
    /// </summary>
    static readonly float[] Sturdiness = [1.25f, 1.45f, 1.65f, 1.85f, 2.15f];

    protected override void Generate()
    {
        var heroes = Rows<Character>().Where(row => row.Type == (int)eCharacterType.Hero).ToList();
        var id = FirstId;
        foreach (var behavior in Rows<AiCharacterBehavior>())
        {
            foreach (var hero in heroes)
            {
                var bot = Add(Codec.Copy(hero));
                bot.Id = id++;
                bot.AiCharacterStep = behavior.Id;
                bot.HitPoint = (int)(hero.HitPoint * Sturdiness[behavior.Id - 1]);
            }
        }
    }
}

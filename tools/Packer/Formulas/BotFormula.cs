namespace Content;

/// <summary>Gives each bot behaviour a male and a female body: 101 and 102 for the clumsiest, and so on upwards.</summary>
sealed class BotFormula : Formula
{
    const int FirstId = 101;

    /// <summary>The share of a hero's own hit points, by behaviour: the clumsy ones that newcomers meet fall sooner.</summary>
    static readonly float[] Sturdiness = [0.6f, 0.8f, 1, 1, 1];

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

namespace Content;

/// <summary>
/// Gives each bot behaviour a male and a female body, 101 and 102 for the clumsiest and so on upwards. Those are for swords; every
/// other category of weapons has its own, which rest for as long as its strikes allow.
/// </summary>
sealed class BotFormula : Formula
{
    const int FirstId = 101;

    /// <summary>
    /// The hit points of a hero without armour, times this, by behaviour. The pace of a match hangs on it: as frail as players
    /// are, the bots would wipe each other out in the first minute.
    /// </summary>
    static readonly float[] Sturdiness = [1.25f, 1.6f, 1.9f, 2.15f, 2.5f];

    protected override void Generate()
    {
        var heroes = Rows<Character>().Where(row => row.Type == (int)eCharacterType.Hero).ToList();
        var behaviors = Rows<AiCharacterBehavior>();
        foreach (var family in Sheet<WeaponFormula.Family>(WeaponFormula.Families))
        {
            var id = CharacterData.BodyWith((int)family.Category, FirstId);
            foreach (var behavior in behaviors)
            {
                var step = AddBehavior(id, behavior, family.Rest).Id;
                foreach (var hero in heroes)
                {
                    var bot = Add(Codec.Copy(hero));
                    bot.Id = id++;
                    bot.AiCharacterStep = step;
                    bot.HitPoint = (int)(hero.HitPoint * Sturdiness[behavior.Id - 1]);
                }
            }
        }
    }

    AiCharacterBehavior AddBehavior(int id, AiCharacterBehavior model, float rest)
    {
        var behavior = Add(Codec.Copy(model));
        behavior.Id = id;
        behavior.AttackDelay1Min *= rest;
        behavior.AttackDelay1Max *= rest;
        behavior.AttackDelay2Min *= rest;
        behavior.AttackDelay2Max *= rest;
        behavior.AttackDelay3Min *= rest;
        behavior.AttackDelay3Max *= rest;
        return behavior;
    }
}

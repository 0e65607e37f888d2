/*
 * Shoots seven pose sheets, each from one graph and a list of strips. A strip becomes a row, and a
 * space inside it parts states that the same actor plays one after the other.
 */
namespace Tour;

/// <summary>The movements that no weapon changes: a hero's reactions and gestures, the lobby hero, and the monsters.</summary>
sealed class BodyMovesStop : Stop
{
    const string Hero = "Prefabs/Hero/Animator/Hero_Male_8_Rare";

    static readonly string[] MonsterAttacks = ["Attack1", "Attack2", "Attack3", "Attack4", "SpecialSkill1", "SpecialSkill2"];
    static readonly string[] MonsterBody = ["MapIn", "Move", "KnockBack", "KnockDown KnockUp", "BeParried BeParriedEnd", "Dead"];

    public override void Visit(Stage stage)
    {
        Shoot("reactions", Hero, "KnockBack", "Blow", "KnockDown KnockUp", "BeParried BeParriedEnd", "GuardBreak", "Die");
        Shoot("gestures", Hero, "Landing", "OpenChest LootingEnd", "Emotion1", "Emotion2", "Emotion3", "Emotion4");
        Shoot("lobby", "lobby-hero", "Equipment_In", "ChangeGear", "Drop", "ChallengerWin", "ResultThird", "ResultDefeat");
        Shoot("crawler-attacks", "monster-crawler", MonsterAttacks);
        Shoot("crawler", "monster-crawler", MonsterBody);
        Shoot("sentinel-attacks", "monster-sentinel", MonsterAttacks);
        Shoot("sentinel", "monster-sentinel", MonsterBody);

        void Shoot(string view, string graph, params string[] strips)
        {
            // PoseSheet divides the scale of its actors by this, so the sentinel is drawn at 1 /
            // 1.4, about 0.71.
            var sheet = new PoseSheet(graph == "monster-sentinel" ? 1.4f : 1);
            // A factory, not an actor, because AddStrip needs a new one for each of its eight
            // columns. The non-monster graphs share the longsword hero.
            Func<Node> actor = graph.StartsWith("monster") ? () => PoseSheet.Actor(graph) : () => PoseSheet.Hero("longsword");
            foreach (var strip in strips)
                sheet.AddStrip(actor, StateGraph.Load(graph)!, strip.Split(' '));

            sheet.Shoot(stage, view);
        }
    }
}

/*
 * Shows the aim guide's pointers one after another on a single hero and photographs each before
 * the next replaces it. The gallery gathers the photographs and saves them as one page at the end.
 */
using static Staging.StagedBattle;

namespace Tour;

/// <summary>Every pointer of the aim guide, each within one of its ranges.</summary>
sealed class AimGuidesStop : Stop
{
    const float Reach = 4;
    const float Spot = 2.5f;

    public override void Visit(Stage stage)
    {
        var hero = new StagedBattle().Start(Fighter(1)).Me;
        var gallery = new Gallery(stage, columns: 6, width: 250, height: 190);
        var ranges = Members<eGuideUIRangeType>().Where(range => range != eGuideUIRangeType.Guide_Guard).ToList();
        hero.SetFovMesh(false);
        foreach (var (i, pointer) in Members<eGuideUIPointerType>().Index())
        {
            var (rotate, length) = AimOf($"{pointer}");
            // The ranges repeat when there are more pointers than ranges: with 4 ranges, the
            // pointer at index 5 gets the one at index 1.
            hero.guideUI.ShowGuideUI(pointer, ranges[i % ranges.Count], rotate, Reach, length);
            hero.guideUI.UpdateGuidePosition(0.6f, 0.4f, angle: 56, isMultiRadius: true);
            stage.Play(0.3);
            gallery.Take(Vector3.Zero, distance: 13, $"{pointer}");
        }

        gallery.Shoot("pointers");
    }

    static IEnumerable<T> Members<T>() where T : struct, Enum =>
        Enum.GetValues<T>().Where(member => $"{member}".StartsWith("Guide_"));

    /// <summary>
    /// The order matters: a name such as "Guide_Direction_X" also starts with "Guide_Direction",
    /// but must stop at the second case. Sectors get twice the reach, 8.
    /// </summary>
    static (eGuideUIRotateType Rotate, float Length) AimOf(string pointer) =>
        pointer.Contains("Sector") ? (eGuideUIRotateType.Direction, 2 * Reach)
        : pointer.Contains("Direction_") ? (eGuideUIRotateType.Direction, Reach)
        : pointer.StartsWith("Guide_Direction") ? (eGuideUIRotateType.DirectionPosition, Spot)
        : (eGuideUIRotateType.Position, Spot);
}

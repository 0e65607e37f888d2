// Components that a layout may carry and that take no part in the game.

/// <summary>Marks the login scene's root.</summary>
public sealed class CSLogin : SingletonBehaviour<CSLogin>;

/// <summary>Marks the place of a frame counter, which a release does not show.</summary>
public sealed class FPSDisplay : Component;

/// <summary>Marks a sample's view.</summary>
public sealed class SampleView : Component;

/// <summary>A tween that only takes its time.</summary>
public sealed class TweenMove : Tween
{
    protected override void Apply(float factor, bool finished)
    {
    }
}

/// <summary>Holds the wishes for merging meshes; the scenery merges what stands still by itself.</summary>
public sealed class CustomCombineMesh : Component
{
    public bool mergeSubMeshes { get; set; } = true;
    public bool useMatrices { get; set; } = true;
    public bool hasLightmapData { get; set; }
}

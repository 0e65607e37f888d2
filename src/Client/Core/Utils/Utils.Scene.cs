public static partial class Utils
{
    /// <summary>The longest that <see cref="AnimationChecker"/> waits for its state to begin, in seconds.</summary>
    public const float LIMITTIME = 5;

    /// <summary>Whether that scene is the one last loaded.</summary>
    public static bool IsScene(eScene scene) => Scenes.Current == Enum.GetName(scene);

    /// <summary>Moves a tree to a layer, but for the nodes to skip and all below them.</summary>
    public static void ChangeLayers(Node node, eLayer layer, params ReadOnlySpan<Node> skip) => node.SetLayers((int)layer, skip);

    public static Camera? GetMyCamera(Node node) => Camera.ForLayer(node.Layer);

    /// <summary>
    /// Answers true once the state has played up to that share of it; false when it never begins or is left earlier.
    /// </summary>
    public static IEnumerator<Wait> AnimationChecker(Animator animator, string state, Action<bool>? callback, float exitTime = 1)
    {
        if (callback == null)
            yield break;

        for (var waited = 0f; !animator.In(state); waited += Time.Delta)
        {
            if (waited >= LIMITTIME)
            {
                callback(false);
                yield break;
            }

            yield return Wait.Frame;
        }

        while (animator.In(state) && animator.Progress < exitTime)
            yield return Wait.Frame;

        callback(animator.In(state));
    }
}

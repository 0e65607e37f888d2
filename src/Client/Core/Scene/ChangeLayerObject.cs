/// <summary>Hides a tree from the cameras, while it goes on working, by moving it to the hidden layer.</summary>
public class ChangeLayerObject : Component
{
    readonly List<LayerInfo> childLayerInfos = [];

    /// <summary>These, and all below them, stay visible.</summary>
    public Node[] ignoreLayerObjs { get; set; } = [];

    /// <summary>Notes the layers to return to.</summary>
    /// <param name="isCheckInitailize">Only if none are noted yet.</param>
    public void SaveLayerInfo(bool isCheckInitailize = false)
    {
        if (isCheckInitailize && childLayerInfos.Count > 0)
            return;

        childLayerInfos.Clear();
        Save(Node);
    }

    public void HiddenLayer(bool hidden)
    {
        // A pooled effect may be hidden before it is first shown.
        SaveLayerInfo(isCheckInitailize: true);
        if (hidden)
        {
            Utils.ChangeLayers(Node, eLayer.HiddenObject, ignoreLayerObjs);
            return;
        }

        // What has joined the tree since, such as an effect, was hidden with it.
        Utils.ChangeLayers(Node, childLayerInfos[0].layer, ignoreLayerObjs);
        foreach (var (target, layer) in childLayerInfos)
            target.Layer = (int)layer;
    }

    /// <summary>A class that overrides this must call it.</summary>
    protected override void OnCreate() => SaveLayerInfo(isCheckInitailize: true);

    void Save(Node node)
    {
        childLayerInfos.Add(new LayerInfo(node, (eLayer)node.Layer));
        foreach (var child in node.Children)
            Save(child);
    }

    readonly record struct LayerInfo(Node target, eLayer layer);
}

/// <summary>Hides a tree from the cameras, while it goes on working, by moving it to the hidden layer.</summary>
public class ChangeLayerObject : Component
{
    readonly List<LayerInfo> childLayerInfos = [];

    /// <summary>These, and all below them, stay visible.</summary>
    public Node[] ignoreLayerObjs { get; set; } = [];

    public void HiddenLayer(bool hidden)
    {
        // A pooled effect may be hidden before it is first shown.
        SaveLayerInfo();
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
    protected override void OnCreate() => SaveLayerInfo();

    /// <summary>Notes the layers to return to, once.</summary>
    void SaveLayerInfo()
    {
        if (childLayerInfos.Count == 0)
            Save(Node);
    }

    void Save(Node node)
    {
        childLayerInfos.Add(new LayerInfo(node, (eLayer)node.Layer));
        foreach (var child in node.Children)
            Save(child);
    }

    readonly record struct LayerInfo(Node target, eLayer layer);
}

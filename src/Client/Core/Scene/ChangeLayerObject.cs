/// <summary>Hides a tree from the cameras, while it goes on working, by moving it to the hidden layer.</summary>
public class ChangeLayerObject : Component
{
    readonly List<LayerInfo> childLayerInfos = [];

    /// <summary>These, and all below them, stay visible.</summary>
    public Node[] ignoreLayerObjs { get; set; } = [];

    /// <summary>Notes the layers to return to. A node that joins the tree later stays hidden until they are noted again.</summary>
    public void SaveLayerInfo(bool isCheckInitailize = false)
    {
        childLayerInfos.Clear();
        Save(Node);
    }

    public void HiddenLayer(bool hidden)
    {
        if (hidden)
        {
            Utils.ChangeLayers(Node, eLayer.HiddenObject, ignoreLayerObjs);
            return;
        }

        foreach (var (target, layer) in childLayerInfos)
            target.Layer = (int)layer;
    }

    /// <summary>A class that overrides this must call it.</summary>
    protected override void OnCreate() => SaveLayerInfo();

    void Save(Node node)
    {
        childLayerInfos.Add(new LayerInfo(node, (eLayer)node.Layer));
        foreach (var child in node.Children)
            Save(child);
    }

    readonly record struct LayerInfo(Node target, eLayer layer);
}

namespace Brimzel.Map;

/// <summary>What a hero's sight finds of a map object, which under roofs is drawn only while he sees it.</summary>
public sealed class FindTargetMapObjectCollider : Component, IVisibleLayer
{
    ChangeLayerObject? changeLayerObj;

    public void SetVisibleLayer(bool visible) => changeLayerObj?.HiddenLayer(!visible);

    protected override void OnAdded() => Node.Layer = (int)eLayer.FindTargetMapObjectCollider;

    protected override void OnCreate() => changeLayerObj = Node.Up<ChangeLayerObject>();
}

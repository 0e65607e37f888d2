/// <summary>Shows a map under design as its ground is to be baked, and puts it back afterwards.</summary>
public sealed class NavMeshBakeUtils : Component
{
    public List<Node?> bakeNavDisable = [];
    public List<Node?> bakeNavEnable = [];

    public void SetBakeNavi() => Switch(isBaking: true);

    public void ReSetBakeNavi() => Switch(isBaking: false);

    void Switch(bool isBaking)
    {
        foreach (var wall in Scenes.FindAll<Renderer>().Where(renderer => renderer.Node.Tag == (int)eMapObjectTag.Wall))
            wall.Enabled = isBaking;

        bakeNavDisable.ForEach(node => node?.Active = !isBaking);
        bakeNavEnable.ForEach(node => node?.Active = isBaking);
    }
}

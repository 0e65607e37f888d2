/// <summary>Keeps one model of each look of box: made at its first use, and taken back after each opening.</summary>
public sealed class RirerBoxController : Component
{
    const string RESOURCE_RIRER_FOLDER_PATH = "Prefabs/Rirerbox/";
    const string PlainBox = "Rirerbox_01";

    /// <summary>Where boxes wait, and fly in from.</summary>
    public Node parent = null!;

    readonly Dictionary<string, RirerBoxModule> rirerBoxModules = [];

    /// <summary>A box that the tables do not know looks like the plain one.</summary>
    public RirerBoxModule GetRirerBoxModule(int rirerId)
    {
        var rirer = RirerData.Instance.GetData(rirerId);
        var look = rirer?.ResourceName ?? PlainBox;
        if (!rirerBoxModules.TryGetValue(look, out var box))
        {
            box = Prefab.Find(RESOURCE_RIRER_FOLDER_PATH + look)!.Spawn(parent, active: false).Get<RirerBoxModule>()!;
            rirerBoxModules[look] = box;
        }

        box.SetData(rirer);
        Rest(box);
        return box;
    }

    public void ReturnRirerBoxModule(RirerBoxModule box)
    {
        box.Node.Active = false;
        box.Node.Attach(parent);
        Rest(box);
    }

    static void Rest(RirerBoxModule box) =>
        (box.Node.Position, box.Node.Rotation, box.Node.Scale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
}

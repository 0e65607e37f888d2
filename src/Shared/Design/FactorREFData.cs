using Brimzel.Design;
using G.MessagePack;
using Shared;

/// <summary>Holds the one record of global constants.</summary>
public sealed class FactorREFData : DesignTable
{
    /// <summary>Absent until the common group is loaded: what may run earlier asks <see cref="IsLoaded"/> first.</summary>
    public FactorREF data { get; set; } = null!;

    public override Type RecordType => typeof(FactorREF);

    public override bool IsLoaded() => data is not null;

    public override void SetData(byte[] bytes) => data ??= DataLoader.Load<FactorREF>(bytes)!;

    public override void Clear() => data = null!;
}

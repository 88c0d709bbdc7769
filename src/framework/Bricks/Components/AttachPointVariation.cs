namespace Mobbi.Zelt.BrickBuilding;

/// <summary>The places of a piece for others of one kind.</summary>
public sealed class AttachPointVariation
{
    public BuildComponent.BaseType BaseTypeID { get; set; }

    public List<BuildAttachPoint> BuildAttachPoints { get; set; } = [];

    public string Name { get; set; } = "";
}

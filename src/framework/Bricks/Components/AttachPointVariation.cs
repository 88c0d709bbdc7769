namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Attach points of a piece for other pieces of one base type.</summary>
public sealed class AttachPointVariation
{
    public BuildComponent.BaseType BaseTypeID { get; set; }

    public List<BuildAttachPoint> BuildAttachPoints { get; set; } = [];

    public string Name { get; set; } = "";
}

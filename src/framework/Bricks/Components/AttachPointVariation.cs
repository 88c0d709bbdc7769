namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Set of attach points on a <see cref="BuildComponent"/> that accept only bricks with a certain <see cref="BuildComponent.BaseType"/>.
/// </summary>
public sealed class AttachPointVariation
{
    public BuildComponent.BaseType BaseTypeID { get; set; }

    public List<BuildAttachPoint> BuildAttachPoints { get; set; } = [];

    public string Name { get; set; } = "";
}

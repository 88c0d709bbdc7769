namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Attach points of a brick (<see cref="BuildComponent"/>) that accept only bricks of a given <see
/// cref="BuildComponent.BaseType"/>.
/// </summary>
public sealed class AttachPointVariation
{
    public BuildComponent.BaseType BaseTypeID { get; set; }

    public List<BuildAttachPoint> BuildAttachPoints { get; set; } = [];

    public string Name { get; set; } = "";
}

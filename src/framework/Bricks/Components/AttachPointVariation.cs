namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Attach points of a building piece (<see cref="BuildComponent"/>) that accept only pieces of a given <see
/// cref="BuildComponent.BaseType"/>.
/// </summary>
public sealed class AttachPointVariation
{
    public BuildComponent.BaseType BaseTypeID { get; set; }

    public List<BuildAttachPoint> BuildAttachPoints { get; set; } = [];

    public string Name { get; set; } = "";
}

using Mobbi.AttachPoints;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>The hands of a figure for one kind of thing.</summary>
public sealed class PropHoldPointVariation
{
    public BrickBuildingPropType PropTypeId { get; set; }

    public List<PropHoldPoint> PropHoldPoints { get; set; } = [];

    public string Name { get; set; } = "";
}

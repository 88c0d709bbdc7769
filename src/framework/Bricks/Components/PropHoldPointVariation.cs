using Mobbi.AttachPoints;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Hold points in a figure's hands for one type of prop.</summary>
public sealed class PropHoldPointVariation
{
    public BrickBuildingPropType PropTypeId { get; set; }

    public List<PropHoldPoint> PropHoldPoints { get; set; } = [];

    public string Name { get; set; } = "";
}

using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Toys.Building;

/// <summary>Falls without toppling over, so that whatever stands on it stays there.</summary>
public class UprightProp : BrickBuildingProp
{
    public override void AddRigidbody()
    {
        base.AddRigidbody();
        rBody!.Frozen = Axes.Depth | Axes.TurnZ;
    }
}

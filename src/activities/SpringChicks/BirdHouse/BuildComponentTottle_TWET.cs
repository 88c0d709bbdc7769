using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>Makes a figure a part of the building. If the brick below the figure is removed, the figure comes back.</summary>
public sealed class BuildComponentTottle_TWET : BuildComponentTottle
{
    public override void DestroyBuildComponent()
    {
        if (IsAttached) tottle!.KickOff(1);
        else RunBackOnScreen();
    }
}

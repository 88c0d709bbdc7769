using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>
/// Component that makes a figure part of the bird house. When the bird house is removed, the figure is not destroyed, but returns to its
/// place in the scene.
/// </summary>
public sealed class BuildComponentTottle_TWET : BuildComponentTottle
{
    public override void DestroyBuildComponent()
    {
        if (IsAttached) tottle!.KickOff(1);
        else RunBackOnScreen();
    }
}

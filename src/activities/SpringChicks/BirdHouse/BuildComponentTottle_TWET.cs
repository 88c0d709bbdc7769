using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>
/// Makes a figure part of the bird house. When the bird house is cleared, the figure returns to its place in the scene instead of being
/// destroyed.
/// </summary>
public sealed class BuildComponentTottle_TWET : BuildComponentTottle
{
    public override void DestroyBuildComponent()
    {
        if (IsAttached) tottle!.KickOff(1);
        else RunBackOnScreen();
    }
}

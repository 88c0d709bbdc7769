using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>Makes somebody a piece of the building who always comes back, also if the brick below is thrown away.</summary>
public sealed class BuildComponentTottle_TWET : BuildComponentTottle
{
    public override void DestroyBuildComponent()
    {
        if (IsAttached) tottle!.KickOff(1);
        else RunBackOnScreen();
    }
}

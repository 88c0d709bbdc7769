using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair;

/// <summary>Makes a weight or a vegetable a piece of what stands on the scale.</summary>
public sealed class WATW_BuildComponent : BuildComponentProp
{
    /// <summary>Out of sight, the vacuum cannot be watched: then it is quick.</summary>
    public override void SuckUp()
    {
        if (IsVisible) base.SuckUp();
        else DestroyBuildComponent();
    }

    /// <summary>Weights that leave the picture are gone, and there will be others. The vegetable comes back by itself.</summary>
    protected override void HandleOffScreen()
    {
        if (this.Get<WATW_VeggieBrick>() is null) base.HandleOffScreen();
    }

    // It clicks by itself, also in a hand.
    protected override void PlayClickSFX() { }

    protected override void PlayUnclickSFX() { }
}

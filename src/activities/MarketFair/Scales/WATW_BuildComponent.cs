using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair;

/// <summary>Makes a weight or a vegetable part of the stack on the scale.</summary>
public sealed class WATW_BuildComponent : BuildComponentProp
{
    /// <summary>Removes the piece with the vacuum animation, which is skipped outside the view.</summary>
    public override void SuckUp()
    {
        if (IsVisible) base.SuckUp();
        else DestroyBuildComponent();
    }

    /// <summary>
    /// Removes a weight that has left the view, because the machine creates new ones. A vegetable is not removed, because it jumps back by
    /// itself.
    /// </summary>
    protected override void HandleOffScreen()
    {
        if (this.Get<WATW_VeggieBrick>() is null) base.HandleOffScreen();
    }

    // Does nothing, because the weight plays its own sound, even when a figure takes it.
    protected override void PlayClickSFX() { }

    protected override void PlayUnclickSFX() { }
}

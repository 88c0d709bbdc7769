using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair;

/// <summary>Makes a weight or a vegetable part of the building on the scale.</summary>
public sealed class WATW_BuildComponent : BuildComponentProp
{
    /// <summary>Outside the view, the piece is removed without the animation of the vacuum.</summary>
    public override void SuckUp()
    {
        if (IsVisible) base.SuckUp();
        else DestroyBuildComponent();
    }

    /// <summary>Removes a weight that has left the view, because the machine creates new ones. A vegetable returns by itself.</summary>
    protected override void HandleOffScreen()
    {
        if (this.Get<WATW_VeggieBrick>() is null) base.HandleOffScreen();
    }

    // The weight plays its own sound, also when a figure takes it.
    protected override void PlayClickSFX() { }

    protected override void PlayUnclickSFX() { }
}

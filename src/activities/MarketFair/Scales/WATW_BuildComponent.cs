using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair;

/// <summary>Makes a weight or a vegetable stackable on the scale.</summary>
public sealed class WATW_BuildComponent : BuildComponentProp
{
    /// <summary>Removes the weight or vegetable with a vacuuming animation, or instantly if it is off-screen.</summary>
    public override void SuckUp()
    {
        if (IsVisible) base.SuckUp();
        else DestroyBuildComponent();
    }

    /// <summary>
    /// Called when the object has left the screen. Removes a weight, because the machine dispenses new ones, but not a vegetable, which
    /// jumps back by itself.
    /// </summary>
    protected override void HandleOffScreen()
    {
        if (this.Get<WATW_VeggieBrick>() is null) base.HandleOffScreen();
    }

    // Has no effect, because the weight plays its own sound, even when a figure takes it.
    protected override void PlayClickSFX() { }

    protected override void PlayUnclickSFX() { }
}

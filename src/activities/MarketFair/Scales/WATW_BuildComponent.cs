using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair;

/// <summary>Component that makes a weight or a vegetable part of the stack on the scale.</summary>
public sealed class WATW_BuildComponent : BuildComponentProp
{
    /// <summary>
    /// Removes the weight or vegetable, as if a vacuum cleaner sucked it in. Outside the view, this animation is skipped.
    /// </summary>
    public override void SuckUp()
    {
        if (IsVisible) base.SuckUp();
        else DestroyBuildComponent();
    }

    /// <summary>
    /// Called when the object has left the view: removes a weight, because the machine dispenses new ones. A vegetable is not removed,
    /// because it jumps back by itself.
    /// </summary>
    protected override void HandleOffScreen()
    {
        if (this.Get<WATW_VeggieBrick>() is null) base.HandleOffScreen();
    }

    // Has no effect, because the weight plays its own sound, even when a figure takes it.
    protected override void PlayClickSFX() { }

    protected override void PlayUnclickSFX() { }
}

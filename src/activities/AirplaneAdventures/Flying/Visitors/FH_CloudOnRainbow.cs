using Toybox.Toys.Effects;

namespace Mobbi.AirplaneAdventures;

/// <summary>The rainbow of a <see cref="CloudRainbowIncidental"/>, which it removes from the sky when the animation ends.</summary>
public sealed class FH_CloudOnRainbow : CloudRainbow
{
    public AbstractIncidental incidental = null!;

    protected override void HandleEnd() => incidental.DidLeaveScreen();
}

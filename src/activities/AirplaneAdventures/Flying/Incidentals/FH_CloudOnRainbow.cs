using Toybox.Toys.Effects;

namespace Mobbi.AirplaneAdventures;

/// <summary>Rainbow of a <see cref="CloudRainbowIncidental"/>, which is removed from the sky when the animation ends.</summary>
public sealed class FH_CloudOnRainbow : CloudRainbow
{
    public AbstractIncidental incidental = null!;

    protected override void HandleRainbowEnded() => incidental.DidLeaveScreen();
}

using Toybox.Toys.Effects;

namespace Mobbi.AirplaneAdventures;

/// <summary>Animated rainbow of a <see cref="CloudRainbowIncidental"/>. Removed from the sky when its animation ends.</summary>
public sealed class FH_CloudOnRainbow : CloudRainbow
{
    public AbstractIncidental incidental = null!;

    protected override void HandleRainbowEnded() => incidental.DidLeaveScreen();
}

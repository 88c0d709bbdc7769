using Toybox.Toys.Effects;

namespace Mobbi.AirplaneAdventures;

/// <summary>The rainbow in the sky, which is gone once its last cloud has faded.</summary>
public sealed class FH_CloudOnRainbow : CloudRainbow
{
    public AbstractIncidental incidental = null!;

    protected override void HandleEnd() => incidental.DidLeaveScreen();
}

using Toybox.Toys.Effects;

namespace Toybox.Toys.Tests.Things;

/// <summary>Test scene with one particle effect of each kind.</summary>
sealed class Fair : Scene
{
    protected override void Build()
    {
        Add<Camera>(new(0, 2, -24));
        Add<CelebrationEffect>();
        Add<ScreenSplat>();
        Add<BatteryGauge>();
        Add<RainbowTrail>();
    }
}

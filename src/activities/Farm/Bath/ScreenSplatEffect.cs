using Toybox.Toys.Effects;

namespace Mobbi.Farm;

/// <summary>Only a strong splash reaches the lens, and it shakes the camera.</summary>
public sealed class ScreenSplatEffect : ScreenSplat
{
    public void ShowSplat(MudPuddle.SplashStrength strength, Colour color)
    {
        if (strength != MudPuddle.SplashStrength.Strong || !Splat(color)) return;
        CameraEffects.Instance?.ShakeCamera(magnitudeMultiplier: .15f, zoomEffectMultiplier: 0);
    }
}

using Toybox.Toys.Effects;

namespace Mobbi.Farm;

/// <summary>Splashes mud or water onto the screen and shakes the camera. Only strong splashes have an effect.</summary>
public sealed class ScreenSplatEffect : ScreenSplat
{
    public void ShowSplat(MudPuddle.SplashStrength strength, Colour color)
    {
        if (strength != MudPuddle.SplashStrength.Strong || !TrySplat(color)) return;
        CameraEffects.Instance?.ShakeCamera(magnitudeMultiplier: .15f, zoomEffectMultiplier: 0);
    }
}

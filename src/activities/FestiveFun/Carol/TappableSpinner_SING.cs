namespace Mobbi.FestiveFun;

/// <summary>Object that spins once about its vertical axis when tapped.</summary>
public sealed class TappableSpinner_SING : AbstractTappable
{
    /// <summary>Duration of one full spin, in seconds.</summary>
    public float duration = 1;

    public string audioName = SFX.fe_campfire_fire_blaze;

    Coroutine? spin;

    bool isSpinning => spin is { IsRunning: true };

    protected override void HandleTap()
    {
        if (isSpinning) return;
        Sound.Restart(audioName, Transform);
        var startAngles = Transform.LocalEulerAngles;
        float startAngle = (startAngles.Y % 360 + 360) % 360;
        Over(ref spin, duration, progress =>
        {
            float angle = Blend.Lerp(startAngle, 360, Easing.Quadratic.Out(progress));
            Transform.LocalEulerAngles = startAngles with { Y = angle };
        });
    }
}

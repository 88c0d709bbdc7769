namespace Mobbi.FestiveFun;

/// <summary>Object that rotates once about its vertical axis when tapped.</summary>
public sealed class TappableSpinner_SING : AbstractTappable
{
    /// <summary>Duration of the full rotation after a tap, in seconds.</summary>
    public float duration = 1;

    public string audioName = SFX.fe_campfire_fire_blaze;

    bool isSpinning;

    protected override void HandleTap()
    {
        if (isSpinning) return;
        isSpinning = true;
        Sound.Stop(audioName, Transform);
        Sound.Play(audioName, Transform);
        var startAngles = Transform.LocalEulerAngles;
        float startAngle = (startAngles.Y % 360 + 360) % 360;
        Over(duration, progress =>
        {
            float angle = Blend.Lerp(startAngle, 360, Easing.Quadratic.Out(progress));
            Transform.LocalEulerAngles = startAngles with { Y = angle };
        }, onComplete: () => isSpinning = false);
    }

    protected override void OnDisabled() => isSpinning = false;
}

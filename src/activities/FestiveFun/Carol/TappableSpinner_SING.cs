namespace Mobbi.FestiveFun;

/// <summary>Turns once round at a tap.</summary>
public sealed class TappableSpinner_SING : AbstractTappable
{
    public float duration = 1;

    public string audioName = SFX.fe_campfire_fire_blaze;

    bool isSpinning;

    protected override void HandleTap()
    {
        if (isSpinning) return;
        isSpinning = true;
        Sound.Stop(audioName, Transform);
        Sound.Play(audioName, Transform);
        var angles = Transform.LocalAngles;
        float start = (angles.Y % 360 + 360) % 360;
        Over(duration, progress => Transform.LocalAngles = angles with { Y = Blend.Lerp(start, 360, Easing.Quadratic.Out(progress)) },
            () => isSpinning = false);
    }

    protected override void OnDisabled() => isSpinning = false;
}

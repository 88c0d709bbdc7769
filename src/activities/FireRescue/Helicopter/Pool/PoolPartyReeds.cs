using Mobbi.Props;

namespace Mobbi.FireRescue;

/// <summary>Reeds that sway in the wind, and wobble under a finger.</summary>
public sealed class PoolPartyReeds : BaseProp
{
    const float Tilt = 12;

    Coroutine? wind;
    Coroutine? wobble;

    protected override void OnStarted()
    {
        base.OnStarted();
        wind = Run(SwayInWind());
    }

    // They have stood still while their site was away.
    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (wind is { IsRunning: false }) wind = Run(SwayInWind());
    }

    protected override void HandleTap()
    {
        wind?.Stop();
        wobble?.Stop();
        Sound.Fire("reeds_on_tap", Transform);
        wobble = Run(Wobble(Chance.Happens(.5f) ? Tilt : -Tilt));
    }

    IEnumerator<Wait> SwayInWind()
    {
        while (true)
        {
            float seconds = Chance.Range(3, 6f);
            float progress = Chance.Value;
            float strength = progress < .5f ? 6 : 12 * progress;
            float angle = Chance.Happens(.5f) ? strength / 2 : -strength;
            yield return Over(seconds,
                progress => Transform.Rotation = Angle.Euler(0, 0, angle * MathF.Sin(MathF.PI * Easing.Quadratic.InOut(progress))));
        }
    }

    IEnumerator<Wait> Wobble(float degrees)
    {
        var from = Transform.Rotation;
        var aside = Angle.Euler(0, 0, degrees);
        yield return Over(.2f, progress => Transform.Rotation = Blend.Lerp(from, aside, Easing.Quadratic.Out(progress)));
        from = Transform.Rotation;
        yield return Over(.4f, progress => Transform.Rotation = Blend.Lerp(from, Quaternion.Identity, progress));
        Transform.Rotation = Quaternion.Identity;
        wind = Run(SwayInWind());
    }
}

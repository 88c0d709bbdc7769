using Mobbi.Props;

namespace Mobbi.FireRescue;

/// <summary>Reeds near the pool, which sway in the wind and wobble when tapped.</summary>
public sealed class PoolPartyReeds : BaseProp
{
    const float Tilt = 12;

    Coroutine? wind;
    Coroutine? wobble;

    protected override void OnStarted()
    {
        base.OnStarted();
        wind = RunCoroutine(SwayInWind());
    }

    // Restarts the swaying of the reeds, which ended when the mission site was deactivated.
    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (wind is { IsRunning: false }) wind = RunCoroutine(SwayInWind());
    }

    protected override void HandleTap()
    {
        wind?.Stop();
        wobble?.Stop();
        Sound.RaiseEvent("reeds_on_tap", Transform);
        wobble = RunCoroutine(Wobble(GameRandom.Happens(.5f) ? Tilt : -Tilt));
    }

    IEnumerator<Wait> SwayInWind()
    {
        while (true)
        {
            float seconds = GameRandom.Range(3, 6f);
            float strength = MathF.Max(12 * GameRandom.NextValue, 6);
            float angle = GameRandom.Happens(.5f) ? strength / 2 : -strength;
            yield return Over(seconds, t =>
                Transform.Rotation = Angle.Euler(0, 0, angle * MathF.Sin(MathF.PI * Easing.Quadratic.InOut(t))));
        }
    }

    IEnumerator<Wait> Wobble(float degrees)
    {
        var start = Transform.Rotation;
        var tilted = Angle.Euler(0, 0, degrees);
        yield return Over(.2f, t => Transform.Rotation = Blend.Lerp(start, tilted, Easing.Quadratic.Out(t)));
        start = Transform.Rotation;
        yield return Over(.4f, t => Transform.Rotation = Blend.Lerp(start, Quaternion.Identity, t));
        Transform.Rotation = Quaternion.Identity;
        wind = RunCoroutine(SwayInWind());
    }
}

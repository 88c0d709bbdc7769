namespace Mobbi.FireRescue;

/// <summary>Reeds near the pool that sway in the wind and wobble when tapped.</summary>
public sealed class PoolPartyReeds : BaseProp
{
    const float Tilt = 12;

    // Range of the strength of a gust, as the angle by which it tilts the reeds, in degrees. Half of the gusts have the minimum strength.
    const float MinGust = 6;
    const float MaxGust = 12;

    Coroutine? wind;
    Coroutine? wobble;

    protected override void OnStarted()
    {
        base.OnStarted();
        Restart(ref wind, SwayInWind());
    }

    // Restarts the swaying of the reeds, which ended when the mission site was deactivated.
    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (wind is { IsRunning: false }) Restart(ref wind, SwayInWind());
    }

    protected override void HandleTap()
    {
        wind?.Stop();
        Sound.RaiseEvent("reeds_on_tap", Transform);
        Restart(ref wobble, Wobble(GameRandom.Happens(.5f) ? Tilt : -Tilt));
    }

    IEnumerator<Wait> SwayInWind()
    {
        while (true)
        {
            float seconds = GameRandom.Range(3, 6f);
            float gust = MathF.Max(MaxGust * GameRandom.NextValue, MinGust);
            bool isBackwardGust = GameRandom.Happens(.5f);
            float angle = isBackwardGust ? gust / 2 : -gust;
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
        Restart(ref wind, SwayInWind());
    }
}

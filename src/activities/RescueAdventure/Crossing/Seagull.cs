namespace Mobbi.RescueAdventure;

/// <summary>Seagull that crosses the screen up and down in a wave, and squawks on every tap.</summary>
public sealed class Seagull : ScreenCrossingSeagull
{
    /// <summary>Delay before the seagull may appear for the first time, in seconds.</summary>
    const float FirstCheckDelay = 1;

    /// <summary>Maximum distance from the middle of the wave, in units.</summary>
    const float BobAmplitude = .4f;

    /// <summary>Angular speed of the wave, in radians per second.</summary>
    const float Speed = 5;

    /// <summary>Y coordinate of the middle of the wave.</summary>
    float height;

    protected override void OnStarted()
    {
        base.OnStarted();
        height = Transform.Position.Y;
        CallAfter(FirstCheckDelay, CheckForMove);
    }

    protected override void OnLateUpdate() =>
        Transform.Position = Transform.Position with { Y = height + BobAmplitude * MathF.Sin(Speed * (float)Time.Now) };

    protected override void OnTapped()
    {
        if (IsDoingAction) Squawk();
        else base.OnTapped();
    }
}

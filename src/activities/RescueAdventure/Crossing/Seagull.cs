namespace Mobbi.RescueAdventure;

/// <summary>Seagull that flies across the screen in a wavy line and squawks when tapped.</summary>
public sealed class Seagull : ScreenCrossingSeagull
{
    /// <summary>Minimum delay before the seagull first appears, in seconds.</summary>
    const float FirstCheckDelay = 1;

    /// <summary>Amplitude of the seagull's wavy flight path, in units.</summary>
    const float BobAmplitude = .4f;

    /// <summary>Angular frequency of the seagull's wavy flight path, in radians per second.</summary>
    const float Speed = 5;

    /// <summary>Y coordinate of the centre line of the seagull's wavy flight path.</summary>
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

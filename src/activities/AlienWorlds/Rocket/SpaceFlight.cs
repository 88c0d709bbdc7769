namespace Mobbi.SpaceShuttle;

/// <summary>Skippable animation of the rocket's flight through space, in which it sways and rocks.</summary>
/// <param name="altitude">Average height of the rocket, in units.</param>
sealed class SpaceFlight(Transform rocket, float altitude)
{
    /// <summary>Minimum duration of the flight before the player can skip the rest, in seconds.</summary>
    const float MinSeconds = 4;

    /// <summary>Amplitude of the horizontal and vertical sway, in units.</summary>
    const float SwayDistance = .25f;

    /// <summary>Angular frequency of the horizontal sway, in radians per second.</summary>
    const float SwaySpeed = 1.7f;

    /// <summary>Frequency of the vertical sway, as a multiple of the horizontal sway's frequency.</summary>
    const float VerticalSpeedRatio = 1.3f;

    /// <summary>Maximum tilt of the rocking rocket to each side, in degrees.</summary>
    const float RockingDegrees = 4;

    /// <summary>Frequency of the rocking, as a multiple of the horizontal sway's frequency.</summary>
    const float RockingSpeedRatio = .8f;

    float elapsedSeconds;

    /// <summary>Whether the player has skipped the rest of the flight.</summary>
    public bool skipTransition { get; private set; }

    /// <summary>Skips the rest of the flight. Has no effect in the first few seconds.</summary>
    public void Skip()
    {
        if (elapsedSeconds > MinSeconds) skipTransition = true;
    }

    /// <summary>Moves the rocket to its pose at a given time of the flight.</summary>
    /// <param name="seconds">Time since the start of the flight, in seconds.</param>
    public void MoveTo(float seconds)
    {
        elapsedSeconds = seconds;
        float phase = seconds * SwaySpeed;
        float x = SwayDistance * MathF.Sin(phase);
        float y = altitude + SwayDistance * MathF.Sin(VerticalSpeedRatio * phase);
        rocket.SetPose(new(x, y, 0), Angle.Euler(0, 0, RockingDegrees * MathF.Sin(RockingSpeedRatio * phase)));
    }
}

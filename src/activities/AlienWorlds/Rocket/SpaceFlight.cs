namespace Mobbi.SpaceShuttle;

/// <summary>Animation of the rocket's flight through space, which the player can skip. The rocket sways and rocks.</summary>
/// <param name="altitude">Height of the rocket's path, in units.</param>
sealed class SpaceFlight(Transform rocket, float altitude)
{
    /// <summary>Time after which the player can skip the flight, in seconds.</summary>
    const float MinSeconds = 4;

    /// <summary>Amplitude of the horizontal and the vertical sway, in units.</summary>
    const float SwayDistance = .25f;

    /// <summary>Angular frequency of the horizontal sway, in radians per second.</summary>
    const float SwaySpeed = 1.7f;

    /// <summary>Frequency of the vertical sway, relative to the horizontal sway.</summary>
    const float VerticalSpeedRatio = 1.3f;

    /// <summary>Maximum tilt of the rocking rocket to each side, in degrees.</summary>
    const float RockingDegrees = 4;

    /// <summary>Frequency of the rocking, relative to the horizontal sway.</summary>
    const float RockingSpeedRatio = .8f;

    float elapsedSeconds;

    /// <summary>Whether the player has skipped the rest of the flight.</summary>
    public bool skipTransition { get; private set; }

    /// <summary>Skips the rest of the flight. Has no effect in the first few seconds.</summary>
    public void Skip()
    {
        if (elapsedSeconds > MinSeconds) skipTransition = true;
    }

    /// <summary>Sets the rocket's pose for the time since the start of the flight, in seconds.</summary>
    public void MoveTo(float seconds)
    {
        elapsedSeconds = seconds;
        float phase = seconds * SwaySpeed;
        float x = SwayDistance * MathF.Sin(phase);
        float y = altitude + SwayDistance * MathF.Sin(VerticalSpeedRatio * phase);
        rocket.SetPose(new(x, y, 0), Angle.Euler(0, 0, RockingDegrees * MathF.Sin(RockingSpeedRatio * phase)));
    }
}

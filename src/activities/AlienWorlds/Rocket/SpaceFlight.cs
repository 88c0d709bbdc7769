namespace Mobbi.SpaceShuttle;

/// <summary>One flight of the rocket through space, in which the rocket sways and rocks.</summary>
/// <param name="altitude">Height of the rocket's path, in units.</param>
sealed class SpaceFlight(Transform rocket, float altitude)
{
    /// <summary>Minimum duration of the flight before the player can end it, in seconds.</summary>
    const float MinSeconds = 4;

    /// <summary>Maximum distance by which the rocket sways to each side, in units.</summary>
    const float SwayDistance = .25f;

    /// <summary>Speed of the sideways movement, in radians per second.</summary>
    const float SwaySpeed = 1.7f;

    /// <summary>Speed of the vertical movement, relative to the sideways movement.</summary>
    const float VerticalSpeedRatio = 1.3f;

    /// <summary>Maximum angle by which the rocket rocks to each side, in degrees.</summary>
    const float RockingDegrees = 4;

    /// <summary>Speed of the rocking, relative to the sideways movement.</summary>
    const float RockingSpeedRatio = .8f;

    float elapsedSeconds;

    /// <summary>Whether the player has ended the flight early.</summary>
    public bool skipTransition { get; private set; }

    /// <summary>Ends the flight early. Has no effect in the first few seconds.</summary>
    public void Skip()
    {
        if (elapsedSeconds > MinSeconds) skipTransition = true;
    }

    /// <summary>Moves the rocket to its position at a time after the start of the flight, in seconds.</summary>
    public void MoveTo(float seconds)
    {
        elapsedSeconds = seconds;
        float phase = seconds * SwaySpeed;
        float x = SwayDistance * MathF.Sin(phase);
        float y = altitude + SwayDistance * MathF.Sin(VerticalSpeedRatio * phase);
        rocket.SetPose(new(x, y, 0), Angle.Euler(0, 0, RockingDegrees * MathF.Sin(RockingSpeedRatio * phase)));
    }
}

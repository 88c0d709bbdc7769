namespace Mobbi.SpaceExplorers;

/// <summary>Tracks whether a hard impact has turned the rover upside down.</summary>
sealed class RoverTumble
{
    /// <summary>Minimum vertical impact speed that can turn the rover upside down, in units per second.</summary>
    const float MinImpactSpeed = 4.2f;

    /// <summary>Probability that a hard impact turns the rover upside down, from 0 to 1.</summary>
    const float TumbleChance = .5f;

    /// <summary>Delay before the astronaut helps an upside-down rover, in seconds. Gives the player time to notice the problem.</summary>
    const float HelpDelay = 2.5f;

    double helpTime;

    public bool IsUpsideDown { get; private set; }

    /// <summary>Whether the rover has been upside down long enough for the astronaut to help.</summary>
    public bool IsHelpless => IsUpsideDown && Time.Now >= helpTime;

    /// <summary>Handles an impact on the ground. A hard one turns the rover upside down at random.</summary>
    /// <param name="speed">Vertical impact speed, in units per second.</param>
    public void HandleImpact(float speed)
    {
        bool canTumble = !IsUpsideDown && speed > MinImpactSpeed;
        if (!canTumble || !GameRandom.Happens(TumbleChance)) return;
        IsUpsideDown = true;
        helpTime = Time.Now + HelpDelay;
    }

    /// <summary>Marks the rover as back on its wheels.</summary>
    public void Recover() => IsUpsideDown = false;
}

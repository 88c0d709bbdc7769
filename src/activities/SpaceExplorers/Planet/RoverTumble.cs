namespace Mobbi.SpaceExplorers;

/// <summary>State of the planet rover after a hard impact, which can turn it upside down.</summary>
sealed class RoverTumble
{
    /// <summary>Minimum vertical speed of an impact that can turn the rover upside down, in units per second.</summary>
    const float MinImpactSpeed = 4.2f;

    /// <summary>Probability that a hard impact turns the rover upside down, from 0 to 1.</summary>
    const float TumbleChance = .5f;

    /// <summary>
    /// Delay before the astronaut helps an upside-down rover, in seconds. Long enough for the player to notice the problem.
    /// </summary>
    const float HelpDelay = 2.5f;

    double helpTime;

    public bool IsUpsideDown { get; private set; }

    /// <summary>Whether the rover has been upside down for long enough to need the astronaut's help.</summary>
    public bool IsHelpless => IsUpsideDown && Time.Now >= helpTime;

    /// <summary>Called when the rover hits the ground: turns it upside down at random if the impact is hard.</summary>
    /// <param name="speed">Vertical speed of the impact, in units per second.</param>
    public void HandleImpact(float speed)
    {
        bool canTumble = !IsUpsideDown && speed > MinImpactSpeed;
        if (!canTumble || !GameRandom.Happens(TumbleChance)) return;
        IsUpsideDown = true;
        helpTime = Time.Now + HelpDelay;
    }

    /// <summary>Turns the rover back onto its wheels.</summary>
    public void Recover() => IsUpsideDown = false;
}

namespace Mobbi.AnimalNurturing;

/// <summary>
/// States of the pet that prevent it from leaving the room, or that disable bricks. Several states can apply at the same time.
/// </summary>
[Flags]
public enum BusyStates
{
    None = 0,
    Greeting = 1,

    /// <summary>The pet is reacting to a stroke.</summary>
    Petted = 2,

    Washing = 4,
    Eating = 8,

    /// <summary>A brick in the bedroom is being used. The pet can leave the room.</summary>
    Playing = 16,

    Asleep = 32,

    /// <summary>The pet is refusing to sleep.</summary>
    Refusing = 64,

    /// <summary>All states in which the pet cannot leave the room.</summary>
    InRoom = Greeting | Petted | Washing | Eating | Asleep,
}

namespace Mobbi.AnimalNurturing;

/// <summary>States of the pet that keep it in the room or disable bricks. Several states can apply at once.</summary>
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

    /// <summary>All states that keep the pet in the room.</summary>
    InRoom = Greeting | Petted | Washing | Eating | Asleep,
}

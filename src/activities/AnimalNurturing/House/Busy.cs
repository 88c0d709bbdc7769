namespace Mobbi.AnimalNurturing;

/// <summary>
/// States of the pet in which it cannot leave the room, or in which bricks cannot be used. Several can apply at the same time, and each
/// ends separately.
/// </summary>
[Flags]
public enum Busy
{
    None = 0,
    Greeting = 1,

    /// <summary>The pet reacts to being stroked.</summary>
    Petted = 2,

    Washing = 4,
    Eating = 8,

    /// <summary>A brick of the bedroom is in use. The pet can leave the room.</summary>
    Playing = 16,

    Asleep = 32,

    /// <summary>The pet refuses to sleep.</summary>
    Refusing = 64,

    /// <summary>States in which the pet cannot leave the room.</summary>
    InRoom = Greeting | Petted | Washing | Eating | Asleep,
}

namespace Mobbi.AnimalNurturing;

/// <summary>
/// Why the pet cannot leave its room, or a brick cannot be tapped. Each reason ends by itself, so that the end of a hop opens no door that
/// a sleeping pet keeps shut.
/// </summary>
[Flags]
public enum Busy
{
    None = 0,
    Greeting = 1,

    /// <summary>It hops or shakes after a tap.</summary>
    Petted = 2,
    Washing = 4,
    Eating = 8,

    /// <summary>Something is going on in the bedroom, which keeps nobody there.</summary>
    Playing = 16,
    Asleep = 32,

    /// <summary>It has been sent to bed, and would not go.</summary>
    Refusing = 64,

    InRoom = Greeting | Petted | Washing | Eating | Asleep,
}

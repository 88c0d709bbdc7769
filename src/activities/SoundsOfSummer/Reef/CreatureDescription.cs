namespace Mobbi.SoundsOfSummer;

/// <summary>Describes a sea creature that sings a note in the reef.</summary>
/// <param name="Position">Singing position of the creature.</param>
/// <param name="Colour">Colour of the creature's glow and of its unfilled note icon.</param>
/// <param name="Note">One-based number of the creature's note in the scale, from 1 to 8.</param>
sealed record CreatureDescription(Toy Toy, string Name, Vector3 Position, float Scale, Colour Colour, int Note)
{
    /// <summary>
    /// Size of the touch area and the glow, relative to the creature's scale. Less than 1 for small creatures, so that they do not cover
    /// their neighbours.
    /// </summary>
    public float TouchSize { get; init; } = 1;

    /// <summary>Whether the creature swims above the seabed.</summary>
    public bool IsSwimming => Position.Y > 0;

    /// <summary>Whether the creature's model is rigged, with joints for animation.</summary>
    public bool IsRigged => Toy.RiggedModel is not null;
}

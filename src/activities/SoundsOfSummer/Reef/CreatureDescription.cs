namespace Mobbi.SoundsOfSummer;

/// <summary>Description of a sea creature that sings a note in the reef.</summary>
/// <param name="Position">Position of the creature while it sings.</param>
/// <param name="Colour">Colour of the creature's glow and of its empty note icon.</param>
/// <param name="Note">Number of the note that the creature sings, from 1 to 8.</param>
sealed record CreatureDescription(Toy Toy, string Name, Vector3 Position, float Scale, Colour Colour, int Note)
{
    /// <summary>
    /// Size of the touch area and the glow, relative to the scale. Small creatures need less than 1, or they would cover their neighbours.
    /// </summary>
    public float TouchSize { get; init; } = 1;

    /// <summary>Whether the creature swims above the ground.</summary>
    public bool IsSwimming => Position.Y > 0;

    /// <summary>Whether the model of the creature has joints that can be animated.</summary>
    public bool IsRigged => Toy.RiggedModel is not null;
}

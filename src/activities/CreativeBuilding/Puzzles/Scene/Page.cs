using Mobbi.CreativeBuilding.Models;

namespace Mobbi.CreativeBuilding;

/// <summary>One page of a <see cref="Book"/>: what is built there, who watches, and what stands around.</summary>
/// <param name="Animal">One of the species.</param>
/// <param name="Scenery">From the back to the front. The middle belongs to the model.</param>
sealed record Page(ModelPlan Model, Appearance Person, string Animal, Func<Prop[]> Scenery)
{
    /// <summary>
    /// A small one that is built beside the first: two pegs wide, and each of them with one brick at the bottom, so that there is room for
    /// it wherever the child has put the first.
    /// </summary>
    public ModelPlan? Companion { get; init; }

    /// <summary>What lies around it, in a book without one backdrop for all.</summary>
    public LandBackdrop? Land { get; init; }

    /// <summary>Where it differs from its book.</summary>
    public LightingPreset? Lighting { get; init; }

    /// <summary>What is heard in its <see cref="Land"/>, where that differs.</summary>
    public string? Ambience { get; init; }

    /// <inheritdoc cref="Lighting"/>
    public Colour? Board { get; init; }

    /// <inheritdoc cref="Lighting"/>
    public Action<MeshBuilder, Vector2>? Front { get; init; }

    /// <summary>Has all toys of the page made, on any thread. Later they are there at once.</summary>
    public void Prepare()
    {
        Scenery();
        // The first frame asks how large they are, and for that they have to be moulded.
        foreach (var guest in (Toy[])[Toy.RoundPerson(Person), Toy.Animal(Animal)]) _ = guest.Puppet!.TriangleCount(DetailLevel.Far);
    }
}

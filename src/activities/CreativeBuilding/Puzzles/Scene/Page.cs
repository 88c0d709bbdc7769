using Mobbi.CreativeBuilding.Models;

namespace Mobbi.CreativeBuilding;

/// <summary>Page of a <see cref="Book"/>: a model to build, two characters and the scenery.</summary>
/// <param name="Model">Model that the player builds on the page.</param>
/// <param name="Person">Appearance of the person that lives on the page.</param>
/// <param name="Animal">Species of the animal that lives on the page.</param>
/// <param name="Scenery">Creates the scenery, from back to front. The centre must stay free for the model.</param>
sealed record Page(ModelPlan Model, Appearance Person, string Animal, Func<Prop[]> Scenery)
{
    /// <summary>
    /// Small model that is built next to the first one, or null. It must be two pegs wide, and both models may have only one brick at the
    /// bottom. Then there is room for it wherever the player has placed the first model.
    /// </summary>
    public ModelPlan? Companion { get; init; }

    /// <summary>Landscape around the page. Null if the book has a common backdrop.</summary>
    public LandBackdrop? Land { get; init; }

    /// <summary>Lighting of the page. Null for that of the book.</summary>
    public LightingPreset? Lighting { get; init; }

    /// <summary>Name of the background sound of the <see cref="Land"/>. Null for that of the book.</summary>
    public string? Ambience { get; init; }

    /// <summary>Colour of the base plate. Null for that of the book.</summary>
    public Colour? Board { get; init; }

    /// <summary>Draws the decoration on the front of the base plate. Null for that of the book.</summary>
    public Action<MeshBuilder, Vector2>? Front { get; init; }

    /// <summary>Creates all models of the page in advance, so that it can be opened without a delay. Can be called on any thread.</summary>
    public void Prepare()
    {
        Scenery();
        // The triangle count is needed in the first frame. Asking for it also creates the model.
        Toy[] characters = [Toy.RoundPerson(Person), Toy.Animal(Animal)];
        foreach (var character in characters) _ = character.Puppet!.TriangleCount(DetailLevel.Far);
    }
}

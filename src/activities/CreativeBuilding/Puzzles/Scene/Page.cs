using Mobbi.CreativeBuilding.Models;

namespace Mobbi.CreativeBuilding;

/// <summary>Definition of a page in a <see cref="Book"/>: a brick model, two characters and the scenery.</summary>
/// <param name="Model">Brick model that the player builds on the page.</param>
/// <param name="Person">Appearance of the person on the page.</param>
/// <param name="Animal">Species of the animal on the page.</param>
/// <param name="Scenery">Creates the scenery, from back to front. The centre must stay free for the model.</param>
sealed record Page(ModelPlan Model, Appearance Person, string Animal, Func<Prop[]> Scenery)
{
    /// <summary>
    /// Small second model to build next to the first one, or null. It must be two pegs wide, and each model may have only one brick at the
    /// bottom. This guarantees enough space, wherever the player places the first model.
    /// </summary>
    public ModelPlan? Companion { get; init; }

    /// <summary>Landscape around the page. Null if all pages of the book share a <see cref="Book.Backdrop"/>.</summary>
    public LandBackdrop? Land { get; init; }

    /// <summary>Lighting preset of the page. Null to use that of the <see cref="Book"/>.</summary>
    public LightingPreset? Lighting { get; init; }

    /// <summary>Name of the ambient sound of the <see cref="Land"/>. Null to use that of the <see cref="Book"/>.</summary>
    public string? Ambience { get; init; }

    /// <summary>Colour of the page's base plate. Null to use <see cref="Book.BasePlateColour"/>.</summary>
    public Colour? BasePlateColour { get; init; }

    /// <summary>Draws the decoration on the front of the page's base plate. Null to use <see cref="Book.DrawFront"/>.</summary>
    public Action<MeshBuilder, Vector2>? DrawFront { get; init; }

    /// <summary>Preloads all 3D models of the page, so that it opens without a delay. Thread-safe.</summary>
    public void Prepare()
    {
        Scenery();
        // The triangle count is needed in the first frame. Reading it also creates the model.
        Toy[] characters = [Toy.RoundPerson(Person), Toy.Animal(Animal)];
        foreach (var character in characters) _ = character.RiggedModel!.CountTriangles(DetailLevel.Far);
    }
}

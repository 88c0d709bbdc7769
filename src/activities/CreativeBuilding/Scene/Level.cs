using Mobbi.CreativeBuilding.Models;

namespace Mobbi.CreativeBuilding;

/// <summary>
/// One page of the picture book: what is built there and on what, who lives there, in which light, and what stands around.
/// </summary>
/// <param name="Animal">One of the species.</param>
/// <param name="Ground">The colours of the tiles, by chance from 0 to 1.</param>
/// <param name="Front">Drawn on the front of the board.</param>
/// <param name="Heaven">What hangs there: places count from the middle of the page.</param>
/// <param name="Scenery">From the back to the front; each with the sound that it makes.</param>
sealed record Level(ModelPlan Model, Look Person, string Animal, Mood Mood, Func<float, Colour> Ground,
    Colour Board, Action<MeshBuilder, Vector2> Front,
    Func<(Toy Toy, float X, float Y, float Size, string Sound)[]> Heaven,
    Func<(Toy Toy, float X, float Z, float Yaw, float Size, string Sound)[]> Scenery)
{
    /// <summary>Has all toys of the page made, on any thread. Later they are there at once.</summary>
    public void Prepare()
    {
        Heaven();
        Scenery();
        Toy.RoundPerson(Person);
        Toy.Animal(Animal);
    }
}

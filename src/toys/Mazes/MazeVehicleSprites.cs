namespace Toybox.Toys.Mazes;

/// <summary>
/// Images of a vehicle, or of its shadow or lights, for each direction of travel. The image for the right is mirrored for the left.
/// </summary>
public sealed record MazeVehicleSprites(Texture Right, Texture Up, Texture Down)
{
    /// <summary>Renders a vehicle in side, rear and front view.</summary>
    public static MazeVehicleSprites FromPortrait(Portrait portrait) => new(
        (portrait with { Yaw = 108, Pitch = 18 }).CreateTexture(),
        (portrait with { Yaw = 7, Pitch = 34 }).CreateTexture(),
        (portrait with { Yaw = 173, Pitch = 34 }).CreateTexture());

    public bool Contains(Texture? texture) => texture is not null && (texture == Right || texture == Up || texture == Down);
}

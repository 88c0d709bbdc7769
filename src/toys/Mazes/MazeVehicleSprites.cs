namespace Toybox.Toys.Mazes;

/// <summary>
/// Images of a vehicle, or of what is drawn under it, for each direction of travel. The image for the right is mirrored for the left.
/// </summary>
public sealed record MazeVehicleSprites(Texture Right, Texture Up, Texture Down)
{
    /// <summary>Renders a vehicle from three sides.</summary>
    public static MazeVehicleSprites Of(Portrait portrait) => new(
        (portrait with { Yaw = 108, Pitch = 18 }).Take(),
        (portrait with { Yaw = 7, Pitch = 34 }).Take(),
        (portrait with { Yaw = 173, Pitch = 34 }).Take());

    public bool Has(Texture? texture) => texture is not null && (texture == Right || texture == Up || texture == Down);
}

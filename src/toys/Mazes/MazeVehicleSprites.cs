namespace Toybox.Toys.Mazes;

/// <summary>The pictures of a vehicle, or of what lies under it, by the way that it goes. On its way to the left it is mirrored.</summary>
public sealed record MazeVehicleSprites(Texture Right, Texture Up, Texture Down)
{
    /// <summary>Takes a vehicle from three sides.</summary>
    public static MazeVehicleSprites Of(Portrait portrait) => new(
        (portrait with { Yaw = 108, Pitch = 18 }).Take(),
        (portrait with { Yaw = 7, Pitch = 34 }).Take(),
        (portrait with { Yaw = 173, Pitch = 34 }).Take());

    public bool Has(Texture? texture) => texture is not null && (texture == Right || texture == Up || texture == Down);
}

namespace Toybox.Toys.Mazes;

/// <summary>Obstacle on a wall tile of a maze.</summary>
/// <param name="Sound">Name of the sound to play when the obstacle is tapped.</param>
public sealed record MazeObstacle(Texture Picture, string Sound)
{
    /// <summary>Larger variant that can replace the small obstacles on 2 × 2 wall tiles, or null if there is none.</summary>
    public MazeObstacle? Large { get; init; }

    /// <summary>Whether the obstacle lies flat on the ground. It is then rotated at random and has no shadow.</summary>
    public bool IsFlat { get; init; }
}

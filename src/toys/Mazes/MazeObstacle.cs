namespace Toybox.Toys.Mazes;

/// <summary>Obstacle that stands on a wall tile of a maze.</summary>
/// <param name="Sound">Name of the sound that is played when the obstacle is touched.</param>
public sealed record MazeObstacle(Texture Picture, string Sound)
{
    /// <summary>Large variant of the obstacle that can replace the obstacles on a square of four wall tiles, or null for none.</summary>
    public MazeObstacle? Large { get; init; }

    /// <summary>Whether the obstacle lies flat on the ground, at a random angle and without a shadow.</summary>
    public bool IsFlat { get; init; }
}

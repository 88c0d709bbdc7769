namespace Toybox.Toys.Mazes;

/// <summary>Something that stands on a wall tile of a maze.</summary>
/// <param name="Sound">The name of its answer to a finger.</param>
public sealed record MazeObstacle(Texture Picture, string Sound)
{
    /// <summary>What may stand there instead where four walls lie together.</summary>
    public MazeObstacle? Large { get; init; }

    /// <summary>It throws no shadow, and lies as it has fallen.</summary>
    public bool IsFlat { get; init; }
}

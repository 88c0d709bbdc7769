namespace Toybox.Toys.Mazes;

/// <summary>Textures and colours of the maze game in a particular scene.</summary>
public sealed record MazeStyle
{
    /// <summary>Images of all vehicles in the maze game. The player can choose from the first three.</summary>
    public required IReadOnlyList<MazeVehicleSprites> Vehicles { get; init; }

    /// <summary>Images that are drawn under the vehicle, such as its shadow or the beam of its lamps.</summary>
    public required MazeVehicleSprites UnderVehicle { get; init; }

    public required MazeTheme[] Themes { get; init; }

    public required Texture Goal { get; init; }

    /// <summary>Height of the goal's image above the centre of the goal's tile, in cells.</summary>
    public float GoalHeight { get; init; }

    /// <summary>Textures of the road tiles, in the order of <see cref="MazeRoad.tileTextures"/>.</summary>
    public required IReadOnlyList<Texture> Road { get; init; }

    /// <summary>Texture of the shadow under the obstacles on the maze's walls.</summary>
    public required Texture Shadow { get; init; }

    /// <summary>Maximum number of large obstacles in a maze.</summary>
    public int MaxLargeObstacles { get; init; } = 6;

    /// <summary>Texture of the light on the ground around a large obstacle, or null for none.</summary>
    public Texture? LightPool { get; init; }

    /// <summary>Texture of the hint arrow, which must point to the right.</summary>
    public required Texture Arrow { get; init; }

    /// <summary>Texture of the background behind the vehicles on the selection screen.</summary>
    public required Texture Panel { get; init; }

    /// <summary>Colour of the buttons that steer the vehicle.</summary>
    public required Colour ButtonColour { get; init; }
}

namespace Toybox.Toys.Mazes;

/// <summary>Textures and colours of the maze game in a scene.</summary>
public sealed record MazeStyle
{
    /// <summary>Images of all vehicles. The player can choose from the first three.</summary>
    public required IReadOnlyList<MazeVehicleSprites> Vehicles { get; init; }

    /// <summary>Images that are drawn under the vehicle, such as its shadow or the beam of its lamps.</summary>
    public required MazeVehicleSprites UnderVehicle { get; init; }

    public required MazeTheme[] Themes { get; init; }

    public required Texture Goal { get; init; }

    /// <summary>Height of the image's centre above the centre of the goal's tile, in cells.</summary>
    public float GoalHeight { get; init; }

    /// <summary>Images of the road tiles, in the order of <see cref="MazeRoad.tileTextures"/>.</summary>
    public required IReadOnlyList<Texture> Road { get; init; }

    /// <summary>Shadow under the obstacles on the walls.</summary>
    public required Texture Shadow { get; init; }

    /// <summary>Maximum number of large obstacles in a maze.</summary>
    public int MaxLargeObstacles { get; init; } = 6;

    /// <summary>Light on the ground around a large obstacle, or null for none.</summary>
    public Texture? LightPool { get; init; }

    /// <summary>Arrow for hints, which must point to the right.</summary>
    public required Texture Arrow { get; init; }

    /// <summary>Background behind the vehicles to choose from.</summary>
    public required Texture Panel { get; init; }

    /// <summary>Colour of the arrow buttons.</summary>
    public required Colour ButtonColour { get; init; }
}

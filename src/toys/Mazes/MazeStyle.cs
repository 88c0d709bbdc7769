namespace Toybox.Toys.Mazes;

/// <summary>Textures and colours of a maze game.</summary>
public sealed record MazeStyle
{
    /// <summary>Images of the vehicles. The player can choose between the first three.</summary>
    public required IReadOnlyList<MazeVehicleSprites> Vehicles { get; init; }

    /// <summary>Images to draw under every vehicle, such as a shadow or headlight beams.</summary>
    public required MazeVehicleSprites UnderVehicle { get; init; }

    public required MazeTheme[] Themes { get; init; }

    public required Texture Goal { get; init; }

    /// <summary>Vertical offset of the goal's image from the centre of its tile, in cells.</summary>
    public float GoalHeight { get; init; }

    /// <summary>Road tile textures, in the order of <see cref="MazeRoad.tileTextures"/>.</summary>
    public required IReadOnlyList<Texture> Road { get; init; }

    /// <summary>Texture of the shadow under obstacles, except flat ones.</summary>
    public required Texture Shadow { get; init; }

    /// <summary>Maximum number of large obstacles in a maze.</summary>
    public int MaxLargeObstacles { get; init; } = 6;

    /// <summary>Texture of the pool of light on the ground around a large obstacle, or null for none.</summary>
    public Texture? LightPool { get; init; }

    /// <summary>Texture of the hint arrow, which must point to the right.</summary>
    public required Texture Arrow { get; init; }

    /// <summary>Background texture of the vehicle selection screen.</summary>
    public required Texture Panel { get; init; }

    /// <summary>Colour of the arrow buttons.</summary>
    public required Colour ButtonColour { get; init; }
}

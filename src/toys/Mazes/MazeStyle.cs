namespace Toybox.Toys.Mazes;

/// <summary>How the maze of a place looks.</summary>
public sealed record MazeStyle
{
    /// <summary>The first ones are on the buttons of the choice.</summary>
    public required IReadOnlyList<MazeVehicleSprites> Vehicles { get; init; }

    /// <summary>Lies under each of them: a shadow, the light of its lamps.</summary>
    public required MazeVehicleSprites UnderVehicle { get; init; }

    public required MazeTheme[] Themes { get; init; }

    public required Texture Goal { get; init; }

    /// <summary>Cells by which its middle is above that of its tile, so that what stands in it stands on the road.</summary>
    public float GoalHeight { get; init; }

    /// <summary>For each way in which a road may go on, as <see cref="MazeRoad.pictures"/>.</summary>
    public required IReadOnlyList<Texture> Road { get; init; }

    /// <summary>Of what stands on a wall tile. It lies below the middle of the picture.</summary>
    public required Texture Shadow { get; init; }

    /// <summary>Large things in a maze.</summary>
    public int MaxLargeObstacles { get; init; } = 6;

    /// <summary>The light around a large thing.</summary>
    public Texture? LightPool { get; init; }

    /// <summary>Points to the right.</summary>
    public required Texture Arrow { get; init; }

    /// <summary>Behind the choice.</summary>
    public required Texture Panel { get; init; }

    /// <summary>Of the arrow buttons.</summary>
    public required Colour ButtonColour { get; init; }
}

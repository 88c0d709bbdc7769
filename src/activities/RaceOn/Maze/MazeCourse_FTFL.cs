using Mobbi.Mazes;
using Toybox.Toys.Mazes;

namespace Mobbi.RacingCars;

/// <summary>Maze course of one of the three cars: its walls, road, ground and arrow button colour.</summary>
public sealed record MazeCourse_FTFL(MazeVehicleSprites Vehicle, FilledPieceList[] Walls, IReadOnlyList<Texture> Road, SceneObject Ground,
    Colour ArrowColour);

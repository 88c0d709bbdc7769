using Mobbi.Mazes;
using Toybox.Toys.Mazes;

namespace Mobbi.RacingCars;

/// <summary>Course of one of the three cars in the maze: its walls, its road, its ground and the colour of the arrow buttons.</summary>
public sealed record MazeCourse_FTFL(MazeVehicleSprites Vehicle, FilledPieceList[] Walls, IReadOnlyList<Texture> Road, SceneObject Ground,
    Colour ArrowColour);

using Mobbi.Mazes;
using Toybox.Toys.Mazes;

namespace Mobbi.RacingCars;

/// <summary>Where one of the three cars drives: its walls, its road, the ground below and the colour of the arrows.</summary>
public sealed record MazeCourse_FTFL(MazeVehicleSprites Vehicle, FilledPieceList[] Walls, IReadOnlyList<Texture> Road, SceneObject Ground,
    Colour Arrows);

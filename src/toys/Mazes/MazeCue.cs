namespace Toybox.Toys.Mazes;

/// <summary>Events of a maze game for which an activity can play a sound.</summary>
public enum MazeCue
{
    /// <summary>The first wall of the maze has appeared, or another six walls have appeared.</summary>
    WallsAppear,
    WallsShown,
    /// <summary>The vehicle has driven into the maze.</summary>
    Arrived,
    ButtonPressed,
    ButtonReleased,
    /// <summary>The vehicle has started to move because of a drag, a tap on a tile, or an arrow button.</summary>
    MoveStarted,
    MoveEnded,
    VehicleTapped,
    /// <summary>The vehicle has hit a wall without being dragged.</summary>
    WallHit,
    Hint,
    Won,
    StarFlies,
    StarShrinks,
    /// <summary>The player has left the scene with the maze game.</summary>
    Left,
}

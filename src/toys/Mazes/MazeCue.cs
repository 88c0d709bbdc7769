namespace Toybox.Toys.Mazes;

/// <summary>Moments of a maze game at which an activity can play a sound.</summary>
public enum MazeCue
{
    /// <summary>The first wall has appeared. Repeated for every sixth wall after it.</summary>
    WallsAppear,
    WallsShown,
    /// <summary>The vehicle has driven onto the board.</summary>
    Arrived,
    ButtonPressed,
    ButtonReleased,
    /// <summary>The vehicle has started to move, by a drag, a tap on a tile or an arrow button.</summary>
    MoveStarted,
    MoveEnded,
    VehicleTapped,
    /// <summary>The vehicle has hit a wall while it moves by itself. Dragged vehicles cause no such cue.</summary>
    WallHit,
    Hint,
    Won,
    StarFlies,
    StarShrinks,
    /// <summary>The player has left the scene.</summary>
    Left,
}

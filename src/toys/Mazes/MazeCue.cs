namespace Toybox.Toys.Mazes;

/// <summary>Sound cues of a maze game.</summary>
public enum MazeCue
{
    /// <summary>The first wall of the maze has appeared, or another six walls since the last cue.</summary>
    WallsAppear,
    WallsShown,
    /// <summary>The vehicle has entered the maze.</summary>
    Arrived,
    ButtonPressed,
    ButtonReleased,
    /// <summary>The vehicle has started to move because of a drag, a tapped tile or an arrow button.</summary>
    MoveStarted,
    MoveEnded,
    VehicleTapped,
    /// <summary>The vehicle has hit a wall after a tapped tile or an arrow button. Not used for drags.</summary>
    WallHit,
    Hint,
    Won,
    StarFlies,
    StarShrinks,
    /// <summary>The player has left the maze scene.</summary>
    Left,
}

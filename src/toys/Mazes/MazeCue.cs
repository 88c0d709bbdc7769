namespace Toybox.Toys.Mazes;

/// <summary>The moments of a maze game that a play set gives its own sounds to.</summary>
public enum MazeCue
{
    /// <summary>With the first wall that comes up, and with every sixth after it.</summary>
    WallsAppear,
    WallsShown,
    /// <summary>The vehicle has driven onto the board.</summary>
    Arrived,
    ButtonPressed,
    ButtonReleased,
    /// <summary>A drag, a glide or a drive by button.</summary>
    MoveStarted,
    MoveEnded,
    VehicleTapped,
    /// <summary>Only while it drives by itself: a dragged vehicle scrapes along in silence.</summary>
    WallHit,
    Hint,
    Won,
    StarFlies,
    StarShrinks,
    /// <summary>The child leaves the place.</summary>
    Left,
}

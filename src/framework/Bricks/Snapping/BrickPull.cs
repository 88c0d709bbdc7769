namespace Mobbi;

/// <summary>Rule for bricks that the player pulls off a building.</summary>
public static class BrickPull
{
    /// <summary>
    /// Whether a brick that the player has pulled down would jump back up if it snapped to pegs. To move a brick to other pegs, the player
    /// must drag it farther sideways than it then rises.
    /// </summary>
    /// <param name="origin">Position of the brick before the drag.</param>
    /// <param name="dropPosition">Position to which the player has dragged the brick.</param>
    /// <param name="snapPosition">Position of the brick on the pegs.</param>
    public static bool JumpsBack(Vector3 origin, Vector3 dropPosition, Vector3 snapPosition)
    {
        bool isPulledDown = dropPosition.Y < origin.Y;
        float rise = snapPosition.Y - dropPosition.Y;
        return isPulledDown && rise > MathF.Abs(dropPosition.X - origin.X);
    }
}

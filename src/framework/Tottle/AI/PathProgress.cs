namespace Mobbi.Tottle.AI;

/// <summary>Tracks which waypoint of a path an agent is moving to.</summary>
sealed class PathProgress
{
    IReadOnlyList<Transform> path = [];
    int index;

    /// <summary>Position of the current waypoint, in world space.</summary>
    public Vector3 Waypoint => path[index].Position;

    public bool IsAtLastWaypoint => index >= path.Count - 1;

    /// <summary>
    /// Sets the path to follow. A new path starts at its first waypoint. If the current path has become shorter, the agent continues with
    /// its last waypoint at most.
    /// </summary>
    public void SetPath(IReadOnlyList<Transform> newPath)
    {
        index = newPath == path ? Math.Min(index, newPath.Count - 1) : 0;
        path = newPath;
    }

    /// <summary>Continues with the next waypoint. After the last one, returns to the first if the path loops.</summary>
    public void Advance(bool loops)
    {
        if (!IsAtLastWaypoint) index++;
        else if (loops) index = 0;
    }
}

namespace Mobbi.Tottle.AI;

/// <summary>Progress of an agent along a path of waypoints.</summary>
sealed class PathProgress
{
    int index;
    IReadOnlyList<Transform>? path;

    public bool IsAtLastWaypoint => path is null || index >= path.Count - 1;

    /// <summary>
    /// Returns the waypoint to which the agent moves next. If the path has changed, the agent starts at its first waypoint.
    /// </summary>
    public Vector3 GetWaypoint(IReadOnlyList<Transform> currentPath)
    {
        index = path == currentPath ? Math.Min(index, currentPath.Count - 1) : 0;
        path = currentPath;
        return currentPath[index].Position;
    }

    /// <summary>Continues with the next waypoint. After the last one, starts again or stays there.</summary>
    public void Advance(bool loops)
    {
        if (!IsAtLastWaypoint) index++;
        else if (loops) index = 0;
    }
}

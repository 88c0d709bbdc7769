namespace Mobbi.Tottle.AI;

/// <summary>Tracks an agent's progress along a path: the current waypoint, to which the agent moves.</summary>
sealed class PathProgress
{
    IReadOnlyList<Transform> path = [];
    int index;

    /// <summary>Position of the current waypoint, in world space.</summary>
    public Vector3 Waypoint => path[index].Position;

    public bool IsAtLastWaypoint => index >= path.Count - 1;

    /// <summary>
    /// Sets the path of the agent. Selects the first waypoint if the path is a different one, and the last if the path has become shorter.
    /// </summary>
    public void SetPath(IReadOnlyList<Transform> newPath)
    {
        index = newPath == path ? Math.Min(index, newPath.Count - 1) : 0;
        path = newPath;
    }

    /// <summary>Selects the next waypoint. After the last one, starts again at the first if the path loops.</summary>
    public void Advance(bool loops)
    {
        if (!IsAtLastWaypoint) index++;
        else if (loops) index = 0;
    }
}

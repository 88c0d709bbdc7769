namespace Mobbi.Tottle.AI;

/// <summary>Keeps track of the waypoint that an agent on a path moves to.</summary>
sealed class PathProgress
{
    int index;
    IReadOnlyList<Transform>? path;

    public bool IsAtLastWaypoint => path is null || index >= path.Count - 1;

    /// <summary>Returns the next waypoint of the agent. If the path has changed, returns the first waypoint of the new path.</summary>
    public Vector3 GetWaypoint(IReadOnlyList<Transform> currentPath)
    {
        index = path == currentPath ? Math.Min(index, currentPath.Count - 1) : 0;
        path = currentPath;
        return currentPath[index].Position;
    }

    /// <summary>Selects the next waypoint. After the last one, starts again at the first if the path loops.</summary>
    public void Advance(bool loops)
    {
        if (!IsAtLastWaypoint) index++;
        else if (loops) index = 0;
    }
}

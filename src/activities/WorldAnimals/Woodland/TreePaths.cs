namespace Mobbi.WorldAnimals;

/// <summary>Squirrel's paths between the treetops, which it uses in both directions.</summary>
sealed class TreePaths(Squirrel squirrel)
{
    /// <summary>Maximum squared distance from a path for an animal to block it.</summary>
    const float ObstacleDistanceSquared = .25f;

    /// <summary>Squirrel's direction along a path: 1 from the first to the last waypoint, -1 for the reverse.</summary>
    int pathDirection = 1;

    public void ChooseRandomDirection() => pathDirection = GameRandom.Happens(.5f) ? 1 : -1;

    public void ReverseDirection() => pathDirection = -pathDirection;

    /// <summary>Returns the free paths that start at the squirrel's position in the current direction.</summary>
    public SquirrelPath[] FindFree()
    {
        Index firstPoint = pathDirection > 0 ? 0 : ^1;
        return Array.FindAll(squirrel.paths, path => squirrel.IsAt(path.wayPoints[firstPoint]) && IsFree(path));
    }

    public bool IsFree(SquirrelPath path)
    {
        var line = new Line(path.wayPoints);
        return Array.TrueForAll(squirrel.obstacles, obstacle =>
        {
            var closestPoint = line.GetPoint(line.GetDistanceFromStart(obstacle.Position));
            return Vector3.DistanceSquared(closestPoint, obstacle.Position) >= ObstacleDistanceSquared;
        });
    }

    /// <summary>Returns the squirrel's pose at a waypoint of a path.</summary>
    /// <param name="index">Index of the waypoint, counted in the current direction.</param>
    public (Vector3 Position, Quaternion Rotation) GetPose(SquirrelPath path, int index)
    {
        if (pathDirection > 0) return (path.wayPoints[index].Position, path.wayPoints[index].Rotation);
        var point = path.wayPoints[^(index + 1)];
        return (point.Position, Quaternion.Concatenate(point.Rotation, Angle.Euler(0, 180, 0)));
    }
}

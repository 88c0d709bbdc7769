namespace Mobbi.WorldAnimals;

/// <summary>Paths between the treetops, as seen by the squirrel, which uses them in both directions.</summary>
sealed class TreePaths(Squirrel squirrel)
{
    /// <summary>Squared distance between an animal and a path within which the animal blocks the path.</summary>
    const float ObstacleDistanceSquared = .25f;

    bool isForward = true;

    public void ChooseRandomDirection() => isForward = GameRandom.Happens(.5f);

    public void ReverseDirection() => isForward = !isForward;

    /// <summary>Returns the free paths that begin at the squirrel's position in the current direction.</summary>
    public SquirrelPath[] FindFree()
    {
        Index firstPoint = isForward ? 0 : ^1;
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

    /// <summary>Returns the pose of the squirrel at a point of a path.</summary>
    /// <param name="index">Index of the point in the current direction.</param>
    public (Vector3 Position, Quaternion Rotation) GetPose(SquirrelPath path, int index)
    {
        if (isForward) return (path.wayPoints[index].Position, path.wayPoints[index].Rotation);
        var point = path.wayPoints[^(index + 1)];
        return (point.Position, Quaternion.Concatenate(point.Rotation, Angle.Euler(0, 180, 0)));
    }
}

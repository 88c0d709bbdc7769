namespace Mobbi.ConstructionSite;

/// <summary>Extension methods that find bricks in the debris of a fallen tower.</summary>
static class TowerDebris
{
    /// <summary>
    /// Returns the next brick to clear away: the one nearest to a position, or the top of the stack resting on it. Null if there are no
    /// bricks.
    /// </summary>
    public static TowerBrick? FindNextToClear(this List<TowerBrick> debris, Vector3 position)
    {
        var top = debris.MinBy(brick => Vector3.DistanceSquared(brick.Transform.Position, position));
        while (top is not null)
        {
            var above = debris.Find(brick => brick.IsRestingOn(top));
            if (above is null) break;
            top = above;
        }
        return top;
    }

    /// <summary>Returns a brick and all bricks that are connected to it, directly or through other bricks.</summary>
    public static HashSet<TowerBrick> FindConnected(this List<TowerBrick> debris, TowerBrick start)
    {
        HashSet<TowerBrick> connected = [];
        AddWithNeighbours(start);
        return connected;

        void AddWithNeighbours(TowerBrick brick)
        {
            if (!connected.Add(brick)) return;
            foreach (var joint in brick.Object.GetAll<FixedJoint>())
                if (GetLowerBrick(joint) is { } lower) AddWithNeighbours(lower);
            foreach (var upper in debris.FindAll(other => other.IsRestingOn(brick))) AddWithNeighbours(upper);
        }
    }

    /// <summary>Returns the lower of the two bricks that a joint connects, or null if the joint is broken.</summary>
    static TowerBrick? GetLowerBrick(FixedJoint joint) =>
        joint.IsEnabled ? joint.ConnectedBody.AliveOrNull()?.Get<TowerBrick>() : null;
}

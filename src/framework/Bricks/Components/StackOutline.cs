namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Combines the outlines of a stack of bricks into a single closed path for collision checks.</summary>
static class StackOutline
{
    // Points at which the combined path enters and leaves the outline of each brick. Reused to avoid allocations.
    static readonly List<Vector2> connections = [];

    /// <summary>Calculates the combined collision outline of a brick and all bricks stacked on it.</summary>
    /// <param name="position">Position of the bottom brick, in world space.</param>
    /// <param name="moduleBricks">Bricks stacked on the bottom brick. Sorted in place from bottom to top.</param>
    /// <param name="path">List that receives the outline. Cleared first.</param>
    public static void Trace(BuildComponent bottomBrick, Vector2 position, List<BuildComponent> moduleBricks, List<Vector2> path)
    {
        path.Clear();
        if (moduleBricks.Count == 0)
        {
            foreach (var corner in bottomBrick.LocalOutline) path.Add(position + corner);
            return;
        }
        SortByHeight(moduleBricks);
        TraceUpwards(bottomBrick, position, moduleBricks, path);
        TraceBackDown(path);
    }

    // Appends the outlines of all bricks from bottom to top, and connects each one to the brick below at their nearest corners.
    static void TraceUpwards(BuildComponent bottomBrick, Vector2 position, List<BuildComponent> moduleBricks, List<Vector2> path)
    {
        connections.Clear();
        var offset = position - GetPosition(bottomBrick);
        ConnectOutline(bottomBrick, offset, nearestTo: GetPosition(moduleBricks[0]) + offset, path);
        foreach (var brick in moduleBricks)
        {
            var connectionBelow = connections.Count > 0 ? connections[^1] : position;
            ConnectOutline(brick, offset, nearestTo: connectionBelow, path);
        }
    }

    // Goes back along the connections. This closes the path without enclosing the space between the bricks.
    static void TraceBackDown(List<Vector2> path)
    {
        for (int i = connections.Count - 2; i >= 0; i--) path.Add(connections[i]);
    }

    // Appends the outline of a brick to the combined path, starting and ending at the corner nearest to a given point. This corner becomes
    // the connection of the brick.
    static void ConnectOutline(BuildComponent brick, Vector2 offset, Vector2 nearestTo, List<Vector2> path)
    {
        var outline = brick.LocalOutline;
        // The outline is closed: its last point equals the first.
        int cornerCount = outline.Count - 1;
        if (cornerCount < 1) return;
        var position = GetPosition(brick) + offset;
        int start = 0;
        for (int i = 1; i < cornerCount; i++)
            if (GetDistance(i) < GetDistance(start)) start = i;
        for (int i = 0; i <= cornerCount; i++) path.Add(position + outline[(start + i) % cornerCount]);
        connections.Add(position + outline[start]);

        float GetDistance(int corner) => Vector2.DistanceSquared(position + outline[corner], nearestTo);
    }

    // An insertion sort is used, because the bricks are almost always sorted already.
    static void SortByHeight(List<BuildComponent> bricks)
    {
        for (int i = 1; i < bricks.Count; i++)
        {
            var brick = bricks[i];
            int index = i;
            while (index > 0 && GetPosition(bricks[index - 1]).Y > GetPosition(brick).Y)
            {
                bricks[index] = bricks[index - 1];
                index--;
            }
            bricks[index] = brick;
        }
    }

    static Vector2 GetPosition(BuildComponent brick) => brick.Transform.Position.AsVector2();
}

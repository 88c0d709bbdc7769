namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Combines the outlines of a building piece and all pieces on top of it into one closed path, which is used for collisions with other
/// pieces.
/// </summary>
static class StackOutline
{
    // Corners at which neighbouring pieces are connected. Reused for each outline to avoid allocations.
    static readonly List<Vector2> connectionBuffer = [];

    /// <summary>
    /// Combines the collision outlines of a building piece and all pieces on top of it, and writes the result into a list.
    /// </summary>
    /// <param name="position">Position of the component, in world space.</param>
    /// <param name="carried">Building pieces on top of the component. The method sorts them from bottom to top.</param>
    /// <param name="path">Receives the outline. Previous points are removed.</param>
    public static void Trace(BuildComponent component, Vector2 position, List<BuildComponent> carried, List<Vector2> path)
    {
        path.Clear();
        if (carried.Count == 0)
        {
            foreach (var corner in component.LocalOutline) path.Add(position + corner);
            return;
        }
        SortByHeight(carried);
        // The path connects neighbouring pieces at their closest corners, and returns the same way. The result is a closed path that does
        // not enclose the space between the pieces.
        var connections = TraceUpwards(component, position, carried, path);
        for (int i = connections.Count - 2; i >= 0; i--) path.Add(connections[i]);
    }

    // Appends the outlines of a building piece and the pieces on top of it to the path. Returns the corners at which they are connected.
    static List<Vector2> TraceUpwards(BuildComponent component, Vector2 position, List<BuildComponent> carried, List<Vector2> path)
    {
        var offset = position - GetPosition(component);
        connectionBuffer.Clear();
        Append(component, position, GetPosition(carried[0]) + offset);
        foreach (var other in carried)
        {
            var previous = connectionBuffer.Count > 0 ? connectionBuffer[^1] : position;
            Append(other, GetPosition(other) + offset, previous);
        }
        return connectionBuffer;

        void Append(BuildComponent piece, Vector2 piecePosition, Vector2 neighbour)
        {
            if (TryAppendOutline(piece.LocalOutline, piecePosition, neighbour, path, out var connection)) connectionBuffer.Add(connection);
        }
    }

    // Appends an outline to the path, and returns its corner closest to the neighbouring piece, at which the outline starts and ends.
    // Returns false for an empty outline. In a local outline, the last point equals the first.
    static bool TryAppendOutline(List<Vector2> outline, Vector2 position, Vector2 neighbour, List<Vector2> path, out Vector2 connection)
    {
        connection = default;
        int cornerCount = outline.Count - 1;
        if (cornerCount < 1) return false;
        int nearest = 0;
        for (int i = 1; i < cornerCount; i++)
            if (GetDistance(i) < GetDistance(nearest)) nearest = i;
        for (int i = 0; i <= cornerCount; i++) path.Add(position + outline[(nearest + i) % cornerCount]);
        connection = position + outline[nearest];
        return true;

        float GetDistance(int corner) => Vector2.DistanceSquared(position + outline[corner], neighbour);
    }

    // An insertion sort is used, because the pieces are almost always sorted already.
    static void SortByHeight(List<BuildComponent> pieces)
    {
        for (int i = 1; i < pieces.Count; i++)
        {
            var component = pieces[i];
            int index = i;
            while (index > 0 && GetPosition(pieces[index - 1]).Y > GetPosition(component).Y)
            {
                pieces[index] = pieces[index - 1];
                index--;
            }
            pieces[index] = component;
        }
    }

    static Vector2 GetPosition(BuildComponent component) => component.Transform.Position.AsVector2();
}

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Combines the outlines of a building piece and all pieces on top of it into one closed path, which is used for collisions with other
/// pieces.
/// </summary>
static class StackOutline
{
    // Points at which the combined path enters and leaves the outline of each piece. Reused to avoid allocations.
    static readonly List<Vector2> connections = [];

    /// <summary>
    /// Combines the collision outlines of a building piece and all pieces on top of it, and writes the result into a list.
    /// </summary>
    /// <param name="position">Position of the bottom piece, in world space.</param>
    /// <param name="carried">Building pieces on top of the bottom piece. The method sorts them from bottom to top.</param>
    /// <param name="path">Receives the outline. Previous points are removed.</param>
    public static void Trace(BuildComponent bottomPiece, Vector2 position, List<BuildComponent> carried, List<Vector2> path)
    {
        path.Clear();
        if (carried.Count == 0)
        {
            foreach (var corner in bottomPiece.LocalOutline) path.Add(position + corner);
            return;
        }
        SortByHeight(carried);
        connections.Clear();
        var offset = position - GetPosition(bottomPiece);
        AppendOutline(bottomPiece, offset, neighbour: GetPosition(carried[0]) + offset, path);
        foreach (var piece in carried) AppendOutline(piece, offset, neighbour: connections is [.., var last] ? last : position, path);
        // Go back along the same points. This closes the path without enclosing the space between the pieces.
        for (int i = connections.Count - 2; i >= 0; i--) path.Add(connections[i]);
    }

    // Appends the outline of a building piece to the combined path, starting and ending at the corner nearest to the neighbouring piece.
    static void AppendOutline(BuildComponent piece, Vector2 offset, Vector2 neighbour, List<Vector2> path)
    {
        var outline = piece.LocalOutline;
        // The outline is closed: its last point equals the first.
        int cornerCount = outline.Count - 1;
        if (cornerCount < 1) return;
        var position = GetPosition(piece) + offset;
        int start = FindNearestCorner();
        for (int i = 0; i <= cornerCount; i++) path.Add(position + outline[(start + i) % cornerCount]);
        connections.Add(position + outline[start]);

        int FindNearestCorner()
        {
            int nearest = 0;
            for (int i = 1; i < cornerCount; i++)
                if (GetDistance(i) < GetDistance(nearest)) nearest = i;
            return nearest;
        }

        float GetDistance(int corner) => Vector2.DistanceSquared(position + outline[corner], neighbour);
    }

    // An insertion sort is used, because the pieces are almost always sorted already.
    static void SortByHeight(List<BuildComponent> pieces)
    {
        for (int i = 1; i < pieces.Count; i++)
        {
            var piece = pieces[i];
            int index = i;
            while (index > 0 && GetPosition(pieces[index - 1]).Y > GetPosition(piece).Y)
            {
                pieces[index] = pieces[index - 1];
                index--;
            }
            pieces[index] = piece;
        }
    }

    static Vector2 GetPosition(BuildComponent piece) => piece.Transform.Position.AsVector2();
}

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>One closed line around a piece of a building and all that it carries, to find out whether they have room somewhere.</summary>
static class StackOutline
{
    static readonly List<Vector2> steps = [];

    /// <param name="position">Where the piece would stand.</param>
    /// <param name="carried">It is put in order, from the lowest up.</param>
    /// <param name="path">Is emptied before.</param>
    public static void Trace(BuildComponent piece, Vector2 position, List<BuildComponent> carried, List<Vector2> path)
    {
        path.Clear();
        if (carried.Count == 0)
        {
            foreach (var corner in piece.LocalOutline) path.Add(position + corner);
            return;
        }
        var move = position - PositionOf(piece);
        SortByHeight(carried);
        // The line steps over to the next piece where they are nearest, and comes back the same way, so that it closes without cutting
        // through the air between them.
        steps.Clear();
        AppendOutline(piece.LocalOutline, position, PositionOf(carried[0]) + move, path);
        foreach (var other in carried) AppendOutline(other.LocalOutline, PositionOf(other) + move, steps.Count > 0
            ? steps[^1] : position, path);
        for (int i = steps.Count - 2; i >= 0; i--) path.Add(steps[i]);
    }

    // An outline repeats its first corner at the end; here it begins and ends at the corner that is nearest to its neighbour.
    static void AppendOutline(List<Vector2> outline, Vector2 position, Vector2 neighbour, List<Vector2> path)
    {
        int corners = outline.Count - 1;
        if (corners < 1) return;
        int nearest = 0;
        for (int i = 1; i < corners; i++)
            if (Vector2.DistanceSquared(position + outline[i], neighbour) < Vector2.DistanceSquared(position + outline[nearest], neighbour))
                nearest = i;
        for (int i = 0; i <= corners; i++) path.Add(position + outline[(nearest + i) % corners]);
        steps.Add(position + outline[nearest]);
    }

    // Nearly always they are in order already.
    static void SortByHeight(List<BuildComponent> pieces)
    {
        for (int i = 1; i < pieces.Count; i++)
        {
            var piece = pieces[i];
            int to = i;
            for (; to > 0 && PositionOf(pieces[to - 1]).Y > PositionOf(piece).Y; to--) pieces[to] = pieces[to - 1];
            pieces[to] = piece;
        }
    }

    static Vector2 PositionOf(BuildComponent piece) => piece.Transform.Position.AsVector2();
}

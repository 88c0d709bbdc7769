namespace Mobbi.Zelt.BrickBuilding;

// How much room it takes, seen from the front. Pieces are neither turned nor stretched in a building.
public partial class BuildComponent
{
    /// <summary>So much smaller is the outline on each side, so that neighbours may touch.</summary>
    const float polygonColliderOffset = .035f;

    static readonly List<Vector2> steps = [];

    /// <summary>Its outline in the world, while it is dragged together with that of all that it carries.</summary>
    public List<Vector2> WorldOutline { get; private set; } = [];

    /// <summary>Its outline as seen from itself.</summary>
    public List<Vector2> LocalOutline { get; private set; } = [];

    Vector2 Place => Transform.Position.AsVector2();

    public virtual void UpdateWorldOutline()
    {
        var place = Place;
        WorldOutline.Clear();
        foreach (var corner in LocalOutline) WorldOutline.Add(place + corner);
    }

    /// <summary>The same, around all that it carries too.</summary>
    public virtual void UpdatePolymorphWorldOutline()
    {
        UpdateWorldOutline();
        if (moduleBricks.Count > 0) Trace(Place, WorldOutline);
    }

    /// <summary>The outline that it would have, with all that it carries, if it stood at a point.</summary>
    public virtual List<Vector2> GetCollisionWorldOutline(Transform point)
    {
        var outline = new List<Vector2>(WorldOutline.Count);
        Trace(point.Position.AsVector2(), outline);
        return outline;
    }

    /// <summary>Makes room between neighbours, and closes the outline.</summary>
    protected virtual void OverridePolygonOutline()
    {
        if (polygonCollider2D.OrNone() is not { Corners: { Length: > 0 } corners } shape) return;
        var smaller = new Vector2[corners.Length + 1];
        for (int i = 0; i < smaller.Length; i++)
        {
            var corner = corners[i % corners.Length];
            smaller[i] = corner + new Vector2(Inward(corner.X, 0), Inward(corner.Y, polygonColliderOffset));
        }
        shape.Corners = smaller;

        static float Inward(float side, float middle) => side < middle ? polygonColliderOffset : -polygonColliderOffset;
    }

    protected virtual void SetWorldOutline()
    {
        LocalOutline.Clear();
        if (polygonCollider2D.OrNone() is not { Corners: { Length: > 0 } corners }) return;
        LocalOutline.AddRange(corners);
        LocalOutline.Add(corners[0]);
    }

    // One line around the piece and then around each that it carries, from the lowest up. It steps over where they are nearest, and comes
    // back the same way, so that it closes without cutting through the air between them.
    void Trace(Vector2 at, List<Vector2> path)
    {
        var move = at - Place;
        path.Clear();
        if (moduleBricks.Count == 0)
        {
            foreach (var corner in LocalOutline) path.Add(at + corner);
            return;
        }
        SortByHeight(moduleBricks);
        steps.Clear();
        Round(LocalOutline, at, toward: moduleBricks[0].Place + move);
        foreach (var piece in moduleBricks) Round(piece.LocalOutline, piece.Place + move, toward: steps.Count > 0 ? steps[^1] : at);
        for (int i = steps.Count - 2; i >= 0; i--) path.Add(steps[i]);

        // The outline repeats its first corner at the end; here it begins and ends at the corner nearest to where the line comes from.
        void Round(List<Vector2> outline, Vector2 place, Vector2 toward)
        {
            int corners = outline.Count - 1;
            if (corners < 1) return;
            int nearest = 0;
            for (int i = 1; i < corners; i++)
                if (Vector2.DistanceSquared(place + outline[i], toward) < Vector2.DistanceSquared(place + outline[nearest], toward))
                    nearest = i;
            for (int i = 0; i <= corners; i++) path.Add(place + outline[(nearest + i) % corners]);
            steps.Add(place + outline[nearest]);
        }
    }

    // Nearly always they are in order already.
    static void SortByHeight(List<BuildComponent> pieces)
    {
        for (int i = 1; i < pieces.Count; i++)
        {
            var piece = pieces[i];
            int to = i;
            for (; to > 0 && pieces[to - 1].Place.Y > piece.Place.Y; to--) pieces[to] = pieces[to - 1];
            pieces[to] = piece;
        }
    }
}

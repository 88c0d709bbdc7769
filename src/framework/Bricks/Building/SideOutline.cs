namespace Mobbi;

/// <summary>Outlines of what stands in a building, seen from the side: closed, so the first point comes again at the end.</summary>
static class SideOutline
{
    /// <summary>Each point strays by as much, so that edges that lie exactly on each other do not count as crossing.</summary>
    const float Jitter = .01f;

    /// <summary>Seen from the object itself; without a silhouette there is none.</summary>
    public static Vector2[] OutlineOf(Silhouette? shape)
    {
        if (!shape.IsAlive() || shape.Corners is not { Length: > 0 } corners) return [];
        var outline = new Vector2[corners.Length + 1];
        for (int i = 0; i < corners.Length; i++) outline[i] = corners[i] + Jitter * Chance.InCircle();
        // Through the smallest gap another like it would slip in, and stand in the same spot.
        outline[^1] = outline[0];
        return outline;
    }

    public static void Translate(ReadOnlySpan<Vector2> outline, Vector2 position, Span<Vector2> into)
    {
        for (int i = 0; i < outline.Length; i++) into[i] = position + outline[i];
    }

    /// <summary>
    /// Whether so much of it, from its lower end up, is neither behind a menu nor above the picture. What is put there could not be taken
    /// away again.
    /// </summary>
    public static bool IsInSight(IReadOnlyCollection<Vector2> outline, float progress, float depth, Camera camera, List<UiRect> menus)
    {
        if (outline.Count == 0) return true;
        Vector2 low = outline.Aggregate(Vector2.Min);
        Vector2 high = outline.Aggregate(Vector2.Max);
        var position = camera.ToScreen(new((low.X + high.X) / 2, Blend.Lerp(low.Y, high.Y, progress), depth)).AsVector2();
        return position.Y < Screen.Height && !menus.Exists(menu => menu.IsAlive() && menu.Contains(position));
    }
}

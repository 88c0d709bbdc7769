namespace Mobbi;

/// <summary>
/// Helper methods for outlines of objects in the XY plane, which are used for collisions in a building. An outline is a closed path: the
/// last point equals the first.
/// </summary>
static class SideOutline
{
    /// <summary>
    /// Maximum random offset of each point, in units. Prevents edges that coincide exactly from counting as intersecting.
    /// </summary>
    const float Jitter = .01f;

    /// <summary>Returns the closed outline of a silhouette in local space. Empty if there is no silhouette.</summary>
    public static Vector2[] CreateOutline(Silhouette? shape)
    {
        if (!shape.IsAlive() || shape.Corners is not { Length: > 0 } corners) return [];
        var outline = new Vector2[corners.Length + 1];
        for (int i = 0; i < corners.Length; i++) outline[i] = corners[i] + Jitter * GameRandom.PointInCircle();
        // The outline must be closed exactly. Otherwise, an identical brick could be placed at the same position.
        outline[^1] = outline[0];
        return outline;
    }

    /// <summary>Translates a collision outline, and writes the result into another array.</summary>
    public static void Translate(ReadOnlySpan<Vector2> outline, Vector2 position, Span<Vector2> result)
    {
        for (int i = 0; i < outline.Length; i++) result[i] = position + outline[i];
    }

    /// <summary>
    /// Whether enough of an outline's lower part is on the screen, and not behind a menu, for the player to grab the object.
    /// </summary>
    /// <param name="minFraction">Minimum visible fraction of the height, from 0 to 1.</param>
    public static bool IsInSight(IReadOnlyCollection<Vector2> outline, float minFraction, float depth, Camera camera, List<UiRect> menus)
    {
        if (outline.Count == 0) return true;
        Vector2 min = outline.Aggregate(Vector2.Min);
        Vector2 max = outline.Aggregate(Vector2.Max);
        var position = camera.ToScreen(new((min.X + max.X) / 2, Blend.Lerp(min.Y, max.Y, minFraction), depth)).AsVector2();
        return position.Y < Screen.Height && !menus.Exists(menu => menu.IsAlive() && menu.Contains(position));
    }
}

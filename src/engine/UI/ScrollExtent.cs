namespace Toybox;

/// <summary>Bounds of a scroll view's content and viewport, in the local space of the viewport.</summary>
readonly record struct ScrollExtent(UiArea Content, UiArea View)
{
    /// <summary>
    /// Measures the content and the viewport of a scroll view. Content smaller than the viewport is treated as equally large.
    /// </summary>
    public static ScrollExtent Measure(UiRect content, UiRect viewport)
    {
        var toView = content.Transform.LocalToWorld * viewport.Transform.WorldToLocal;
        var area = content.Area.Transformed(toView);
        var missing = Vector2.Max(viewport.Size - area.Size, Vector2.Zero);
        var enlargedArea = new UiArea(area.Min - missing * content.Pivot, area.Max + missing * (Vector2.One - content.Pivot));
        return new(enlargedArea, viewport.Area);
    }

    /// <summary>Normalised scroll position; see <see cref="UiScrollView.ScrollFraction"/>.</summary>
    public Vector2 Fraction => new(ToFraction(View.Min.X - Content.Min.X, Content.Width - View.Width),
        ToFraction(View.Min.Y - Content.Min.Y, Content.Height - View.Height));

    /// <summary>Returns how far the content must move to reach a normalised scroll position.</summary>
    public Vector2 GetMovementTo(Vector2 fraction)
    {
        var scrollable = Vector2.Max(Content.Size - View.Size, Vector2.Zero);
        return View.Min - fraction * scrollable - Content.Min;
    }

    /// <summary>Returns the offset that brings overscrolled content back to its edge, or zero if it is within the scroll range.</summary>
    /// <param name="movement">Movement of the content before the correction.</param>
    public Vector2 GetCorrection(Vector2 movement) => new(
        Correct(Content.Min.X + movement.X, Content.Max.X + movement.X, View.Min.X, View.Max.X),
        Correct(Content.Min.Y + movement.Y, Content.Max.Y + movement.Y, View.Min.Y, View.Max.Y));

    static float ToFraction(float scrolled, float scrollable)
    {
        const float MinScrollable = .01f;
        if (scrollable > MinScrollable) return scrolled / scrollable;
        return scrolled > 0 ? 1 : 0;
    }

    static float Correct(float min, float max, float viewMin, float viewMax)
    {
        const float Tolerance = .001f;
        if (min > viewMin + Tolerance) return viewMin - min;
        return max < viewMax - Tolerance ? viewMax - max : 0;
    }
}

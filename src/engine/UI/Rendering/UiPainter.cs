namespace Toybox;

/// <summary>Draws the elements of a user interface, with children on top of their parents.</summary>
sealed class UiPainter(UiBatch batch)
{
    UiPasses passes;

    /// <summary>Draws all elements of a user interface.</summary>
    public void Draw(UiRoot root)
    {
        passes = new();
        while (passes.TryBegin()) Visit(root.Rect, UiStyle.Default);
    }

    // Draws a rectangle and its descendants if they belong to the current pass.
    void Visit(UiRect rect, in UiStyle parentStyle)
    {
        var style = parentStyle.ForChild(rect);
        if (style.Tint.Alpha <= 0) return;
        var toWorld = rect.Transform.LocalToWorld * style.PressTransform;
        batch.ToWorld = toWorld;
        passes.Schedule(style.Order);
        if (style.Order == passes.Order) DrawGraphics(rect, style.Tint);
        if (rect.Transform.ChildList.Count > 0) DrawChildren(rect, style, toWorld);
    }

    void DrawGraphics(UiRect rect, RgbaColour tint)
    {
        var components = rect.Object.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not UiGraphic { IsActiveAndEnabled: true } graphic) continue;
            if (batch.Clip.Hides(rect.Area.Expanded(graphic.DrawMargin), batch.ToWorld)) continue;
            batch.TintFactor = tint;
            graphic.Draw(batch);
        }
    }

    void DrawChildren(UiRect rect, in UiStyle style, in Matrix4x4 toWorld)
    {
        var outerClip = batch.Clip;
        var mask = FindMask(rect);
        if (mask is { IsPlain: true }) batch.Clip = outerClip.Intersect(mask, rect.Area, toWorld);
        else if (mask is not null) batch.PushMask(mask, rect.Area);
        foreach (var child in rect.Transform.ChildList)
        {
            if (child.Object.IsActive && child.Object.Get<UiRect>() is { } childRect) Visit(childRect, style);
        }
        if (mask is { IsPlain: false }) batch.PopMask();
        batch.Clip = outerClip;
    }

    static UiMask? FindMask(UiRect rect)
    {
        var components = rect.Object.Components;
        for (int i = components.Count - 1; i >= 0; i--)
            if (components[i] is UiMask { IsActiveAndEnabled: true } mask) return mask;
        return null;
    }
}

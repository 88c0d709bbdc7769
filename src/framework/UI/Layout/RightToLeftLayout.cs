namespace Mobbi.UI;

/// <summary>Mirrors the layout of its children for right-to-left languages. Children added later are not mirrored.</summary>
public class RightToLeftLayout : Component
{
    bool isMirrored;

    protected override void OnEnabled()
    {
        Languages.Changed += UpdateDirection;
        UpdateDirection();
    }

    void UpdateDirection()
    {
        if (isMirrored == Languages.IsRightToLeft) return;
        isMirrored = !isMirrored;
        foreach (var child in Transform.Children) Mirror(child, isInLayout: false);
    }

    /// <summary>Mirrors a UI element and its descendants horizontally.</summary>
    /// <param name="isInLayout">Whether the parent is a layout group, which sets the position of the element itself.</param>
    static void Mirror(Transform element, bool isInLayout)
    {
        if (element.Object.Get<UiRect>() is { } rect && (!isInLayout || rect.IgnoresLayout)) MirrorRect(rect);
        if (element.Object.Get<UiLabel>() is { } label) label.Align = Mirrored(label.Align);
        MirrorRotation(element);
        var layout = element.Object.Get<UiLayout>();
        if (layout is not null) MirrorLayout(layout);
        bool mirrorsItsChildren = element.Object.Get<RightToLeftLayout>() is not null;
        if (mirrorsItsChildren) return;
        foreach (var child in element.Children) Mirror(child, isInLayout: layout is not null);
    }

    // Mirrors the rotation of a UI element. An arrow also points in the opposite direction.
    static void MirrorRotation(Transform element)
    {
        bool isArrow = element.Object.Get<UiImage>()?.Texture == UiTextures.Arrow;
        float baseAngle = isArrow ? 180 : 0;
        element.LocalEulerAngles = element.LocalEulerAngles with { Z = baseAngle - element.LocalEulerAngles.Z };
    }

    static void MirrorLayout(UiLayout layout)
    {
        var padding = layout.Padding;
        layout.Padding = padding with { Left = padding.Right, Right = padding.Left };
        layout.Align = Mirrored(layout.Align);
        if (layout is UiGrid grid) grid.IsRightToLeft = !grid.IsRightToLeft;
    }

    static void MirrorRect(UiRect rect)
    {
        var position = rect.AnchoredPosition;
        var (anchorMin, anchorMax) = (rect.AnchorMin, rect.AnchorMax);
        rect.AnchorMin = anchorMin with { X = 1 - anchorMax.X };
        rect.AnchorMax = anchorMax with { X = 1 - anchorMin.X };
        rect.Pivot = rect.Pivot with { X = 1 - rect.Pivot.X };
        rect.AnchoredPosition = position with { X = -position.X };
    }

    static Align Mirrored(Align align) => align switch
    {
        Align.UpperLeft => Align.UpperRight,
        Align.UpperRight => Align.UpperLeft,
        Align.Left => Align.Right,
        Align.Right => Align.Left,
        Align.LowerLeft => Align.LowerRight,
        Align.LowerRight => Align.LowerLeft,
        _ => align,
    };

    protected override void OnDisabled() => Languages.Changed -= UpdateDirection;
}

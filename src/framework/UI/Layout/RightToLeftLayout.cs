namespace Mobbi.UI;

/// <summary>
/// Mirrors what hangs on it, left for right, in languages that are read from right to left. What is added later needs a component of its
/// own.
/// </summary>
public class RightToLeftLayout : Component
{
    bool isTurned;

    protected override void OnEnabled()
    {
        Languages.Changed += Follow;
        Follow();
    }

    protected override void OnDisabled() => Languages.Changed -= Follow;

    void Follow()
    {
        if (isTurned == Languages.IsRightToLeft) return;
        isTurned = !isTurned;
        foreach (var child in Transform.Children) Turn(child, isPlaced: false);
    }

    /// <param name="isPlaced">A layout gives it its place.</param>
    static void Turn(Transform at, bool isPlaced)
    {
        if (at.Object.Get<UiRect>() is { } rect && (!isPlaced || rect.IgnoresLayout))
        {
            var position = rect.AnchoredPosition;
            (rect.AnchorMin, rect.AnchorMax) =
                (rect.AnchorMin with { X = 1 - rect.AnchorMax.X }, rect.AnchorMax with { X = 1 - rect.AnchorMin.X });
            rect.Pivot = rect.Pivot with { X = 1 - rect.Pivot.X };
            rect.AnchoredPosition = position with { X = -position.X };
        }
        if (at.Object.Get<UiLabel>() is { } label) label.Align = Turned(label.Align);
        // What leans does so to the other side, and arrows point the other way.
        float straight = at.Object.Get<UiImage>()?.Texture == UiTextures.Arrow ? 180 : 0;
        at.LocalAngles = at.LocalAngles with { Z = straight - at.LocalAngles.Z };
        var layout = at.Object.Get<UiLayout>();
        if (layout is not null)
        {
            var padding = layout.Padding;
            layout.Padding = padding with { Left = padding.Right, Right = padding.Left };
            layout.Align = Turned(layout.Align);
        }
        if (layout is UiGrid grid) grid.RunsLeft = !grid.RunsLeft;
        if (at.Object.Get<RightToLeftLayout>() is not null) return;
        foreach (var child in at.Children) Turn(child, layout is not null);
    }

    // The values of Align come in threes: left, centre, right.
    static Align Turned(Align align) => align + 2 - 2 * ((int)align % 3);
}

using Quillmark.UI;

namespace Mobbi.UI;

/// <summary>
/// Pads the content of a full-screen scroll list by the safe-area insets, so that the first and last items stay clear of notches.
/// </summary>
public class SafeAreaScrollPadding : SafeArea
{
    UiLayout layout = null!;
    UiInsets originalPadding;

    // Area of the whole screen when the component was created, in pixels. As a safe area, it has no effect on the padding.
    UiArea screenRect;

    protected override void OnCreated()
    {
        layout = Object.Require<UiLayout>();
        originalPadding = layout.Padding;
        screenRect = new(Vector2.Zero, Screen.Size);
        ApplySafeArea(Current);
    }

    public override void ApplySafeArea(UiArea safeArea)
    {
        if (safeArea == lastSafeArea || safeArea == screenRect) return;
        lastSafeArea = safeArea;
        layout.Padding = AddInsets(layout.Padding, lower: safeArea.Min, upper: Screen.Size - safeArea.Max);
    }

    // Replaces the padding in the affected dimensions by the original padding plus the insets.
    UiInsets AddInsets(UiInsets padding, Vector2 lower, Vector2 upper)
    {
        if (IsHorizontal)
            padding = padding with { Left = AddInset(originalPadding.Left, lower.X), Right = AddInset(originalPadding.Right, upper.X) };
        if (IsVertical)
            padding = padding with { Bottom = AddInset(originalPadding.Bottom, lower.Y), Top = AddInset(originalPadding.Top, upper.Y) };
        return padding;
    }

    static float AddInset(float original, float inset) => original + MathF.Max(MathF.Truncate(inset), 0);
}

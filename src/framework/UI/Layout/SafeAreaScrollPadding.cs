using Quillmark.UI;

namespace Mobbi.UI;

/// <summary>
/// Adds the safe-area insets to the padding of a scrolling list. The list fills the screen, but its first and last items stay clear of
/// notches.
/// </summary>
public class SafeAreaScrollPadding : SafeArea
{
    UiLayout layout = null!;
    UiArea screenRect;
    UiInsets originalPadding;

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
        Vector2 lower = Truncate(safeArea.Min);
        Vector2 upper = Truncate(Screen.Size - safeArea.Max);
        var padding = layout.Padding;
        if (IsHorizontal)
            padding = padding with { Left = AddInset(originalPadding.Left, lower.X), Right = AddInset(originalPadding.Right, upper.X) };
        if (IsVertical)
            padding = padding with { Bottom = AddInset(originalPadding.Bottom, lower.Y), Top = AddInset(originalPadding.Top, upper.Y) };
        layout.Padding = padding;

        static Vector2 Truncate(Vector2 pixels) => new(MathF.Truncate(pixels.X), MathF.Truncate(pixels.Y));

        static float AddInset(float original, float inset) => MathF.Max(original, original + inset);
    }
}

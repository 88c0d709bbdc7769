using Quillmark.UI;

namespace Mobbi.UI;

/// <summary>Lets the items of a list begin and end beyond notches, while the list itself goes on below them.</summary>
public class SafeAreaScrollPadding : SafeArea
{
    UiLayout layout = null!;
    UiArea screenRect;
    UiInsets originalPadding;

    public override void ApplySafeArea(UiArea safeArea)
    {
        if (safeArea == lastSafeArea || safeArea == screenRect) return;
        lastSafeArea = safeArea;
        Vector2 low = Whole(safeArea.Min), high = Whole(Screen.Size - safeArea.Max);
        var padding = layout.Padding;
        if (IsHorizontal)
            padding = padding with { Left = Wider(originalPadding.Left, low.X), Right = Wider(originalPadding.Right, high.X) };
        if (IsVertical)
            padding = padding with { Lower = Wider(originalPadding.Lower, low.Y), Upper = Wider(originalPadding.Upper, high.Y) };
        layout.Padding = padding;

        static Vector2 Whole(Vector2 pixels) => new(MathF.Truncate(pixels.X), MathF.Truncate(pixels.Y));

        static float Wider(float original, float inset) => MathF.Max(original, original + inset);
    }

    protected override void OnCreated()
    {
        layout = Object.Require<UiLayout>();
        originalPadding = layout.Padding;
        screenRect = new(Vector2.Zero, Screen.Size);
        ApplySafeArea(Current);
    }
}

namespace Mobbi;

/// <summary>Sets how far one side lies within the anchors.</summary>
public static class RectTransformExtensions
{
    public static void SetLeft(this UiRect rt, float left) => rt.LowerOffset = rt.LowerOffset with { X = left };

    public static void SetRight(this UiRect rt, float right) => rt.UpperOffset = rt.UpperOffset with { X = -right };

    public static void SetTop(this UiRect rt, float top) => rt.UpperOffset = rt.UpperOffset with { Y = -top };

    public static void SetBottom(this UiRect rt, float bottom) => rt.LowerOffset = rt.LowerOffset with { Y = bottom };
}

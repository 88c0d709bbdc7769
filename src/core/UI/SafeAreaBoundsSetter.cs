namespace Quillmark.UI;

/// <summary>Keeps a rectangle that fills the screen away from notches and round corners.</summary>
public class SafeAreaBoundsSetter : SafeArea
{
    UiRect rTransform = null!;

    public override void ApplySafeArea(UiArea safeArea)
    {
        if (safeArea == lastSafeArea) return;
        lastSafeArea = safeArea;
        Vector2 low = safeArea.Min / Screen.Size;
        Vector2 high = safeArea.Max / Screen.Size;
        if (!IsVertical) (low.Y, high.Y) = (rTransform.AnchorMin.Y, rTransform.AnchorMax.Y);
        if (!IsHorizontal) (low.X, high.X) = (rTransform.AnchorMin.X, rTransform.AnchorMax.X);
        rTransform.AnchorMin = low;
        rTransform.AnchorMax = high;
    }

    protected override void OnCreated()
    {
        rTransform = Object.GetOrAdd<UiRect>();
        ApplySafeArea(Current);
    }
}

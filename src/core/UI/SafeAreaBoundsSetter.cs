namespace Quillmark.UI;

/// <summary>Limits a full-screen rectangle to the safe area, which excludes notches and rounded corners.</summary>
public class SafeAreaBoundsSetter : SafeArea
{
    UiRect rTransform = null!;

    public override void ApplySafeArea(UiArea safeArea)
    {
        if (safeArea == lastSafeArea) return;
        lastSafeArea = safeArea;
        Vector2 min = safeArea.Min / Screen.Size;
        Vector2 max = safeArea.Max / Screen.Size;
        if (!IsVertical) (min.Y, max.Y) = (rTransform.AnchorMin.Y, rTransform.AnchorMax.Y);
        if (!IsHorizontal) (min.X, max.X) = (rTransform.AnchorMin.X, rTransform.AnchorMax.X);
        rTransform.AnchorMin = min;
        rTransform.AnchorMax = max;
    }

    protected override void OnCreated()
    {
        rTransform = Object.GetOrAdd<UiRect>();
        ApplySafeArea(Current);
    }
}

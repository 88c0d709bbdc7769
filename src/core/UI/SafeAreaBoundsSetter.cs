namespace Quillmark.UI;

/// <summary>Fits a full-screen UI rectangle to the screen's safe area, which excludes notches and rounded corners.</summary>
public class SafeAreaBoundsSetter : SafeArea
{
    UiRect rTransform = null!;

    public override void ApplySafeArea(UiArea safeArea)
    {
        if (safeArea == lastSafeArea) return;
        lastSafeArea = safeArea;
        Vector2 min = safeArea.Min / Screen.Size;
        Vector2 max = safeArea.Max / Screen.Size;
        if (!IsHorizontal)
        {
            min.X = rTransform.AnchorMin.X;
            max.X = rTransform.AnchorMax.X;
        }
        if (!IsVertical)
        {
            min.Y = rTransform.AnchorMin.Y;
            max.Y = rTransform.AnchorMax.Y;
        }
        rTransform.AnchorMin = min;
        rTransform.AnchorMax = max;
    }

    protected override void OnCreated()
    {
        rTransform = Object.GetOrAdd<UiRect>();
        ApplySafeArea(Current);
    }
}

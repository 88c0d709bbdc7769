namespace Quillmark.UI;

/// <summary>Keeps a rectangle that fills the screen away from notches and round corners.</summary>
public class SafeAreaBoundsSetter : SafeArea
{
    UiRect rTransform = null!;

    public override void ApplySafeArea(UiArea safeArea)
    {
        if (safeArea == lastSafeArea) return;
        lastSafeArea = safeArea;
        Vector2 low = safeArea.Low / Screen.Size, high = safeArea.High / Screen.Size;
        if (!IsVertical) (low.Y, high.Y) = (rTransform.AnchorLow.Y, rTransform.AnchorHigh.Y);
        if (!IsHorizontal) (low.X, high.X) = (rTransform.AnchorLow.X, rTransform.AnchorHigh.X);
        (rTransform.AnchorLow, rTransform.AnchorHigh) = (low, high);
    }

    protected override void OnCreated()
    {
        rTransform = Object.GetOrAdd<UiRect>();
        ApplySafeArea(Current);
    }
}

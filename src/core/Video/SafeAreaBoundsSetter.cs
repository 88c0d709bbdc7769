namespace Quillmark.VideoPlayer;

/// <summary>Keeps a rectangle that fills the screen away from notches and round corners.</summary>
public class SafeAreaBoundsSetter : Component
{
    UiRect rTransform = null!;
    Vector4 lastSafeArea;

    public AffectedDimension dimension = AffectedDimension.All;

    protected override void OnCreated()
    {
        rTransform = Object.GetOrAdd<UiRect>();
        ApplySafeArea();
    }

    protected override void OnEnabled() => ApplySafeArea();

    protected override void OnUpdate() => ApplySafeArea();

    void ApplySafeArea()
    {
        var area = Screen.SafeArea;
        if (area == lastSafeArea) return;
        lastSafeArea = area;
        Vector2 low = new Vector2(area.X, area.Y) / Screen.Size, high = new Vector2(area.Z, area.W) / Screen.Size;
        if (dimension == AffectedDimension.Horizontal) (low.Y, high.Y) = (rTransform.AnchorLow.Y, rTransform.AnchorHigh.Y);
        if (dimension == AffectedDimension.Vertical) (low.X, high.X) = (rTransform.AnchorLow.X, rTransform.AnchorHigh.X);
        (rTransform.AnchorLow, rTransform.AnchorHigh) = (low, high);
    }
}

namespace Quillmark.UI;

/// <summary>Base class for components that adapt to the screen's safe area, which excludes notches and rounded corners.</summary>
public abstract class SafeArea : Component
{
    public AffectedDimension dimension = AffectedDimension.All;

    /// <summary>Most recently applied safe area of the screen, in pixels.</summary>
    protected UiArea lastSafeArea;

    protected static UiArea Current => Screen.SafeArea;

    protected bool IsHorizontal => dimension != AffectedDimension.Vertical;

    protected bool IsVertical => dimension != AffectedDimension.Horizontal;

    /// <summary>Adapts the component to the screen's safe area. Called when the component is enabled and on every frame.</summary>
    /// <param name="safeArea">Safe area in pixels from the lower left corner of the screen.</param>
    public virtual void ApplySafeArea(UiArea safeArea) { }

    protected override void OnEnabled() => ApplySafeArea(Current);

    protected override void OnUpdate() => ApplySafeArea(Current);
}

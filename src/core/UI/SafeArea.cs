namespace Quillmark.UI;

/// <summary>Base class for components that react to the safe area of the screen, which excludes notches and rounded corners.</summary>
public abstract class SafeArea : Component
{
    public AffectedDimension dimension = AffectedDimension.All;

    /// <summary>Safe area of the screen that was last applied, in pixels.</summary>
    protected UiArea lastSafeArea;

    protected static UiArea Current => Screen.SafeArea;

    protected bool IsHorizontal => dimension != AffectedDimension.Vertical;

    protected bool IsVertical => dimension != AffectedDimension.Horizontal;

    /// <summary>Applies the safe area of the screen. Called when the component is enabled and in every frame.</summary>
    /// <param name="safeArea">Safe area in pixels from the lower left corner of the screen.</param>
    public virtual void ApplySafeArea(UiArea safeArea) { }

    protected override void OnEnabled() => ApplySafeArea(Current);

    protected override void OnUpdate() => ApplySafeArea(Current);
}

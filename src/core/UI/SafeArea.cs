namespace Quillmark.UI;

/// <summary>Watches what notches and round corners leave free of the screen.</summary>
public abstract class SafeArea : Component
{
    public AffectedDimension dimension = AffectedDimension.All;

    /// <summary>What was applied last.</summary>
    protected UiArea lastSafeArea;

    protected static UiArea Current => new(new(Screen.SafeArea.X, Screen.SafeArea.Y), new(Screen.SafeArea.Z, Screen.SafeArea.W));

    protected bool IsHorizontal => dimension != AffectedDimension.Vertical;

    protected bool IsVertical => dimension != AffectedDimension.Horizontal;

    /// <param name="safeArea">In pixels from the lower left of the screen.</param>
    public virtual void ApplySafeArea(UiArea safeArea) { }

    protected override void OnEnabled() => ApplySafeArea(Current);

    protected override void OnUpdate() => ApplySafeArea(Current);
}

using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>
/// Component for the tray of bricks at the top of the screen. A button moves it off the screen and back again. The arrow on the button
/// shows the direction of the next movement.
/// </summary>
public sealed class BrickBuildingDispenserController_TWET : BrickBuildingDispenserController
{
    const float ShowTime = 1.05f;
    const float CollapseTime = .95f;
    const float LeaveTime = .65f;

    public Transform arrowImage = null!;

    /// <summary>Anchored position of the brick tray while it is off the screen, in canvas units.</summary>
    public Vector2 collapsedPosition = new(0, 240);

    Vector3 arrowBaseScale = Vector3.One;

    public bool IsCollapsed { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        arrowBaseScale = arrowImage.LocalScale;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetCollapsed(false);
    }

    void SetCollapsed(bool isCollapsed)
    {
        IsCollapsed = isCollapsed;
        arrowImage.LocalScale = arrowBaseScale with { Y = isCollapsed ? arrowBaseScale.Y : -arrowBaseScale.Y };
    }

    public override void HandleTransitionComplete()
    {
        base.HandleTransitionComplete();
        SetCollapsed(false);
    }

    public override void HandleTransitionAway()
    {
        CancelTimeout();
        HandleTransition(IsCollapsed ? collapsedPosition : revealPosition, hiddenPosition, LeaveTime);
        SetCollapsed(true);
    }

    public void ShowUIContainer()
    {
        HandleTransition(collapsedPosition, revealPosition, ShowTime);
        SetCollapsed(false);
    }

    public void HideUIContainer()
    {
        HandleTransition(revealPosition, collapsedPosition, CollapseTime);
        SetCollapsed(true);
    }

    public void ToggleUI()
    {
        if (IsCollapsed) ShowUIContainer();
        else HideUIContainer();
    }
}

using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>Brick tray at the top of the screen. A button slides it off-screen and back, with an arrow that shows the direction.</summary>
public sealed class BrickBuildingDispenserController_TWET : BrickBuildingDispenserController
{
    const float ShowTime = 1.05f;
    const float CollapseTime = .95f;
    const float LeaveTime = .65f;

    public Transform arrowImage = null!;

    /// <summary>Anchored position of the collapsed, off-screen brick tray, in canvas units.</summary>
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

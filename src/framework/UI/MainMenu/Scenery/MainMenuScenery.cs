using Mobbi.UI;

/// <summary>Parallax background of the main menu that scrolls automatically, or with the cover flow while it is dragged.</summary>
public class MainMenuScenery : Component
{
    /// <summary>Speed of the automatic scrolling, in world units per second.</summary>
    public float overallSpeedMultiplier = 1;

    public CoverFlowView menuView = null!;

    public AbstractMainMenuBackgroundElements activeBackground = null!;

    bool isMenuDragging;

    protected override void OnEnabled()
    {
        menuView.OnDragStart += HandleMenuDragStart;
        menuView.OnDragUpdate += HandleMenuDragUpdate;
        menuView.OnDragEnd += HandleMenuDragEnd;
    }

    public void HandleMenuDragStart() => isMenuDragging = true;

    public void HandleMenuDragUpdate(float amount) => MoveScenery(-amount);

    public void HandleMenuDragEnd() => isMenuDragging = false;

    protected override void OnUpdate()
    {
        if (!isMenuDragging) MoveScenery(Time.Delta * overallSpeedMultiplier);
    }

    public void MoveScenery(float amount) => activeBackground.Move(amount);

    protected override void OnDisabled()
    {
        menuView.OnDragStart -= HandleMenuDragStart;
        menuView.OnDragUpdate -= HandleMenuDragUpdate;
        menuView.OnDragEnd -= HandleMenuDragEnd;
    }
}

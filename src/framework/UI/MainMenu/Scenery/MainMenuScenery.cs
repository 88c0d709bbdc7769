using Mobbi.UI;

/// <summary>Scrolls the parallax background of the main menu: automatically, or along with the cover flow while that is dragged.</summary>
public class MainMenuScenery : Component
{
    /// <summary>Speed at which the background scrolls automatically, in world units per second.</summary>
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

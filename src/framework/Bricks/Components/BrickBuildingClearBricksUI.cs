namespace Mobbi.Zelt.BrickBuilding;

/// <summary>The button with the vacuum. It can only be pressed when there is something to clear away.</summary>
public class BrickBuildingClearBricksUI : Component
{
    // Shares of the way that the picture fades in a second.
    const float Appearing = 2.5f, Disappearing = 7.5f;

    const float Dim = .4f;

    /// <summary>An <see cref="IActiveSceneCheck"/>.</summary>
    public Component? sceneCheckObject;

    public BrickBuildingController? brickBuildingController;

    public UiImage? clearBricksImage;

    protected IActiveSceneCheck? sceneCheck;
    protected Routine? enableUICoroutine;

    /// <summary>Switched off, the button disappears for good.</summary>
    protected bool displayClearBricksUI;

    /// <summary>Switched on by the building area when there may be something to clear away.</summary>
    public bool IsInteractable { get; set; }

    /// <summary>Wired in the scene to the press of the button.</summary>
    public virtual void ClearBricks() => brickBuildingController.OrNone()?.ClearBricks();

    /// <summary>Out of sight and out of reach, until it appears anew.</summary>
    public void ResetClearBricksUI() => (clearBricksImage!.Alpha, clearBricksImage.ReceivesTouches) = (0, false);

    protected override void OnCreated() => sceneCheck = sceneCheckObject as IActiveSceneCheck;

    protected override void OnStarted()
    {
        ResetClearBricksUI();
        (IsInteractable, displayClearBricksUI) = (false, true);
        enableUICoroutine.Stop(this);
        enableUICoroutine = Run(DisplayClearBricksUI());
    }

    protected virtual IEnumerator<Wait> DisplayClearBricksUI()
    {
        while (displayClearBricksUI)
        {
            bool isShown = IsInteractable && sceneCheck.OrNone()?.IsActiveScene != false, hasWork = HasWork();
            float target = !isShown ? 0 : hasWork ? 1 : Dim;
            var image = clearBricksImage!;
            image.ReceivesTouches = isShown && hasWork;
            image.Alpha = float.Lerp(image.Alpha, target, Math.Clamp(Time.Delta * (isShown ? Appearing : Disappearing), 0, 1));
            yield return Wait.Frame;
        }
        ResetClearBricksUI();
    }

    /// <summary>More than a plate stands there, or more lies about than those who live here.</summary>
    protected bool HasWork() => brickBuildingController.OrNone() is { } building
        && (building.AnchoredBricks.Count >= 2 || building.PermenentTottles.Count < building.LooseBricks.Count);
}

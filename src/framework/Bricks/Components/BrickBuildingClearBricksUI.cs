namespace Mobbi.Zelt.BrickBuilding;

/// <summary>The button with the vacuum. It can only be pressed when there is something to clear away.</summary>
public class BrickBuildingClearBricksUI : Component
{
    // Shares of the way that the picture fades in a second.
    const float FadeInSpeed = 2.5f;
    const float FadeOutSpeed = 7.5f;

    const float DimmedAlpha = .4f;

    /// <summary>An <see cref="IActiveSceneCheck"/>.</summary>
    public Component? sceneCheckObject;

    public BrickBuildingController? brickBuildingController;

    public UiImage clearBricksImage = null!;

    protected IActiveSceneCheck? sceneCheck;
    protected Coroutine? showing;

    /// <summary>Switched off, the button disappears for good.</summary>
    protected bool displayClearBricksUI;

    /// <summary>Switched on by the building area when there may be something to clear away.</summary>
    public bool IsInteractable { get; set; }

    /// <summary>Wired in the scene to the press of the button.</summary>
    public virtual void ClearBricks() => brickBuildingController.OrNull()?.ClearBricks();

    /// <summary>Out of sight and out of reach, until it appears anew.</summary>
    public void ResetClearBricksUI()
    {
        clearBricksImage.Alpha = 0;
        clearBricksImage.ReceivesTouches = false;
    }

    protected override void OnCreated() => sceneCheck = sceneCheckObject as IActiveSceneCheck;

    protected override void OnStarted()
    {
        ResetClearBricksUI();
        IsInteractable = false;
        displayClearBricksUI = true;
        Restart(ref showing, DisplayClearBricksUI());
    }

    protected virtual IEnumerator<Wait> DisplayClearBricksUI()
    {
        while (displayClearBricksUI)
        {
            bool isShown = IsInteractable && sceneCheck.OrNull()?.IsActiveScene != false;
            bool hasWork = HasBricksToClear();
            float target = !isShown ? 0 : hasWork ? 1 : DimmedAlpha;
            clearBricksImage.ReceivesTouches = isShown && hasWork;
            clearBricksImage.Alpha = float.Lerp(clearBricksImage.Alpha, target,
                Math.Clamp(Time.Delta * (isShown ? FadeInSpeed : FadeOutSpeed), 0, 1));
            yield return Wait.Frame;
        }
        ResetClearBricksUI();
    }

    /// <summary>More than a plate stands there, or more lies about than those who live here.</summary>
    protected bool HasBricksToClear() => brickBuildingController.OrNull() is { } building
        && (building.AnchoredBricks.Count >= 2 || building.permenentTottles.Count < building.LooseBricks.Count);
}

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Vacuum cleaner button that clears a building area. Dimmed and disabled while there are no bricks to clear.</summary>
public class BrickBuildingClearBricksUI : Component
{
    // Fade-in speed of the button, as the fraction of the remaining change in opacity per second.
    const float FadeInSpeed = 2.5f;

    // Fade-out speed of the button, as the fraction of the remaining change in opacity per second.
    const float FadeOutSpeed = 7.5f;

    const float DimmedAlpha = .4f;

    /// <summary>
    /// Component that implements <see cref="IActiveSceneCheck"/>. The button is hidden while that component's sub-scene is inactive.
    /// Optional.
    /// </summary>
    public Component? sceneCheckObject;

    public BrickBuildingController? brickBuildingController;

    public UiImage clearBricksImage = null!;

    protected IActiveSceneCheck? sceneCheck;

    /// <summary>Whether the clear button is in use. Setting this field to false hides the button for good.</summary>
    protected bool displayClearBricksUI;

    Coroutine? fadeCoroutine;

    /// <summary>Whether the clear button may be shown. Set by the building area.</summary>
    public bool IsInteractable { get; set; }

    protected override void OnCreated() => sceneCheck = sceneCheckObject as IActiveSceneCheck;

    protected override void OnStarted()
    {
        ResetClearBricksUI();
        IsInteractable = false;
        StartFading();
    }

    /// <summary>Starts fading the clear button in and out depending on whether it can be used.</summary>
    protected void StartFading()
    {
        displayClearBricksUI = true;
        Restart(ref fadeCoroutine, FadeContinuously());
    }

    /// <summary>Hides the clear button until <see cref="StartFading"/> is called.</summary>
    protected void StopFading()
    {
        displayClearBricksUI = false;
        fadeCoroutine.Stop(this);
        ResetClearBricksUI();
    }

    /// <summary>Clears the building area. Click handler of the button, to be connected in the scene.</summary>
    public virtual void ClearBricks() => brickBuildingController.AliveOrNull()?.ClearBricks();

    /// <summary>Immediately hides and disables the clear button, until it fades in again.</summary>
    public void ResetClearBricksUI()
    {
        clearBricksImage.Alpha = 0;
        clearBricksImage.ReceivesTouches = false;
    }

    IEnumerator<Wait> FadeContinuously()
    {
        while (displayClearBricksUI)
        {
            UpdateButton();
            yield return Wait.NextFrame;
        }
        ResetClearBricksUI();
    }

    void UpdateButton()
    {
        bool isShown = IsInteractable && sceneCheck.AliveOrNull()?.IsActiveScene != false;
        bool canClear = brickBuildingController.AliveOrNull() is { HasBricksToClear: true };
        clearBricksImage.ReceivesTouches = isShown && canClear;
        if (isShown) FadeTowards(canClear ? 1 : DimmedAlpha, FadeInSpeed);
        else FadeTowards(0, FadeOutSpeed);
    }

    void FadeTowards(float alpha, float speed) =>
        clearBricksImage.Alpha = float.Lerp(clearBricksImage.Alpha, alpha, Math.Clamp(Time.Delta * speed, 0, 1));
}

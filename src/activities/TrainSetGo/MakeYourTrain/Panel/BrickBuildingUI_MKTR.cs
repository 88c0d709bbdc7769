using Mobbi.UI;
using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Brick shelf at the top of the screen in the building yard, with a button to finish building. The shelf is open while the player builds.
/// Otherwise, only its lower edge shows in the yard, and nothing elsewhere.
/// </summary>
public class BrickBuildingUI_MKTR : BrickBuildingDispenserController
{
    const float PeekSeconds = .5f;
    const float OpenSeconds = 1.05f;
    const float CloseSeconds = .65f;

    /// <summary>Shelf slots that wiggle as a prompt while the player has to build the engine.</summary>
    public CloudDispenserUIElement[] engineUIs = [];

    /// <summary>Shelf slots that wiggle as a prompt while the player has to build the first carriage.</summary>
    public CloudDispenserUIElement[] carriagesUIs = [];

    /// <summary>Vacuum button that removes all bricks.</summary>
    public BrickBuildingClearBricksUI_MKTR clearBricksButton = null!;

    public UiButton buildingCompleteButton = null!;

    public SceneController_MKTR sceneController = null!;

    public UiRect arrow = null!;

    /// <summary>Whether the brick shelf is available. False while the train is away from the building yard.</summary>
    public bool isEnabled = true;

    /// <summary>Anchored position of the shelf while it is closed, in canvas units. Its lower edge is still visible.</summary>
    public Vector2 hiddenPos = new(0, 280);

    /// <summary>Anchored position of the shelf while it is open, in canvas units.</summary>
    public Vector2 revealedPos = new(0, 40);

    /// <summary>Anchored position of the shelf while it is disabled, in canvas units. It is off-screen there.</summary>
    public Vector2 disabledPosition = new(0, 400);

    float buildCompleteButtonHiddenPosition;

    public bool IsShown { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        buildingCompleteButton.Clicked += static () => SceneController_TSG.Instance.ShowNavigationUI();
        buildCompleteButtonHiddenPosition = buildingCompleteButton.Rect.AnchoredPosition.Y;
        arrow.Object.IsActive = false;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (!isEnabled) UpdateActive();
    }

    // Deactivates the object of a disabled brick shelf, because the shelf moves with the camera and would still be drawn.
    void UpdateActive()
    {
        cloudDispenserGroup.Object.IsActive = isEnabled;
        arrow.Object.IsActive = isEnabled;
        if (!isEnabled) cloudDispenserGroup.AnchoredPosition = disabledPosition;
    }

    public void Enable()
    {
        if (isEnabled) return;
        cloudDispenserGroup.Object.IsActive = true;
        isEnabled = true;
        Slide(disabledPosition, hiddenPos, PeekSeconds);
    }

    void Slide(Vector2 from, Vector2 to, float seconds)
    {
        Tweening.Kill(cloudDispenserGroup);
        HandleTransition(from, to, seconds, UpdateActive);
    }

    public void Disable()
    {
        if (!isEnabled) return;
        arrow.Object.IsActive = false;
        IsShown = false;
        isEnabled = false;
        clearBricksButton.HideUI();
        Slide(hiddenPos, disabledPosition, PeekSeconds);
        HideBuildingCompleteButton();
    }

    public void ShowUI()
    {
        if (!isEnabled) return;
        IsShown = true;
        clearBricksButton.ShowUI();
        Slide(hiddenPos, revealedPos, OpenSeconds);
    }

    public void HideUI()
    {
        // Sliding a shelf that is already closed would first make it jump to the open position.
        if (IsShown) Slide(revealedPos, hiddenPos, CloseSeconds);
        // Before the shelf has been opened for the first time, its arrow still has to be shown.
        else arrow.Object.IsActive = isEnabled;
        IsShown = false;
        clearBricksButton.HideUI();
    }

    /// <summary>Enters build mode, which opens the brick shelf. Has no effect if the shelf is already open or disabled.</summary>
    public void ToggleUI()
    {
        if (isEnabled && !IsShown) sceneController.StartBuildMode();
    }

    public void ShowBuildingCompleteButton()
    {
        const float Rise = 350;
        Audio_TrainSetGo.PlaySound(Audio_TrainSetGo.SFX.rem_dispenser_open);
        buildingCompleteButton.Rect.SlideTo(buildCompleteButtonHiddenPosition + Rise, seconds: 1).WithEase(Ease.OutBounce);
    }

    public void HideBuildingCompleteButton() =>
        buildingCompleteButton.Rect.SlideTo(buildCompleteButtonHiddenPosition, seconds: .5f).WithEase(Ease.OutBounce);

    public override void HandleTimeout()
    {
        if (!IsSceneActive) return;
        if (IsShown)
        {
            Prompt(UIElements);
            return;
        }
        Bob(cloudDispenserGroup);
        Bob(arrow);
        Prompt([]);
    }

    void Prompt(IEnumerable<CloudDispenserUIElement> slots)
    {
        foreach (var slot in slots) slot.HandleTimeout();
        audioPlayer!.HandleTimeout();
    }

    static void Bob(UiRect rect)
    {
        const float Distance = 75;
        rect.SlideTo(rect.AnchoredPosition.Y - Distance, seconds: .75f).WithEase(Ease.OutSine).Repeat(2, LoopMode.PingPong);
    }

    public void HandleEngineTimeout() => Prompt(engineUIs);

    public void HandleCarriagesTimeout() => Prompt(carriagesUIs);
}

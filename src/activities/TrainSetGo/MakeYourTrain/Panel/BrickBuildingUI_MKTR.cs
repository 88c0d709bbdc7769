using Mobbi.UI;
using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>
/// The brick shelf above the yard, with the button that ends building. The shelf is open while the player builds, and otherwise only its
/// lower edge is visible. Away from the yard it is hidden.
/// </summary>
public class BrickBuildingUI_MKTR : BrickBuildingDispenserController
{
    const float PeekSeconds = .5f;
    const float OpenSeconds = 1.05f;
    const float CloseSeconds = .65f;

    /// <summary>Slots that prompt the player to build on a bare engine.</summary>
    public CloudDispenserUIElement[] engineUIs = [];

    /// <summary>Slots that prompt the player to build on the first carriage.</summary>
    public CloudDispenserUIElement[] carriagesUIs = [];

    /// <summary>Button that removes all bricks.</summary>
    public BrickBuildingClearBricksUI_MKTR clearBricksButton = null!;

    public UiButton buildingCompleteButton = null!;

    public SceneController_MKTR sceneController = null!;

    public UiRect arrow = null!;

    /// <summary>Whether the shelf can be used. False if the journey begins at another station.</summary>
    public bool isEnabled = true;

    /// <summary>Position of the closed shelf.</summary>
    public Vector2 hiddenPos = new(0, 280);

    /// <summary>Position of the open shelf.</summary>
    public Vector2 revealedPos = new(0, 40);

    /// <summary>Position outside the screen, while the shelf is disabled.</summary>
    public Vector2 disabledPosition = new(0, 400);

    float buildCompleteButtonHiddenPosition;

    public bool IsShown { get; private set; }

    UiRect Group => cloudDispenserGroup;

    public void Enable()
    {
        if (isEnabled) return;
        Group.Object.IsActive = true;
        isEnabled = true;
        Slide(disabledPosition, hiddenPosition, PeekSeconds);
    }

    public void Disable()
    {
        if (!isEnabled) return;
        arrow.Object.IsActive = false;
        IsShown = false;
        isEnabled = false;
        clearBricksButton.HideUI();
        Slide(hiddenPosition, disabledPosition, PeekSeconds);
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
        // Sliding an already closed shelf would make it jump open first. If it has never been open, its arrow is not visible yet.
        if (IsShown) Slide(revealedPos, hiddenPos, CloseSeconds);
        else arrow.Object.IsActive = isEnabled;
        IsShown = false;
        clearBricksButton.HideUI();
    }

    /// <summary>Opens the shelf and starts building. Called when the arrow is tapped.</summary>
    public void ToggleUI()
    {
        if (isEnabled && !IsShown) sceneController.StartBuildMode();
    }

    public void ShowBuildingCompleteButton()
    {
        const float Rise = 350;
        Audio_TrainSetGo.PlaySound(Audio_TrainSetGo.SFX.rem_dispenser_open);
        MoveTo(buildingCompleteButton.Rect, buildCompleteButtonHiddenPosition + Rise, 1).Eased(Ease.OutBounce);
    }

    public void HideBuildingCompleteButton() =>
        MoveTo(buildingCompleteButton.Rect, buildCompleteButtonHiddenPosition, .5f).Eased(Ease.OutBounce);

    public override void HandleTimeout()
    {
        if (!IsInPlay) return;
        if (IsShown)
        {
            Prompt(UIElements);
            return;
        }
        Bob(Group);
        Bob(arrow);
        Prompt([]);
    }

    public void HandleEngineTimeout() => Prompt(engineUIs);

    public void HandleCarriagesTimeout() => Prompt(carriagesUIs);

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

    void Slide(Vector2 from, Vector2 to, float seconds)
    {
        Tweening.Kill(Group);
        HandleTransition(from, to, seconds, UpdateActive);
    }

    // A disabled shelf is deactivated, because it would move along with the camera and still be drawn.
    void UpdateActive()
    {
        Group.Object.IsActive = isEnabled;
        arrow.Object.IsActive = isEnabled;
        if (!isEnabled) Group.AnchoredPosition = disabledPosition;
    }

    static void Bob(UiRect rect)
    {
        const float Distance = 75;
        MoveTo(rect, rect.AnchoredPosition.Y - Distance, .75f).Eased(Ease.OutSine).Repeat(2, LoopMode.PingPong);
    }

    void Prompt(IEnumerable<CloudDispenserUIElement> slots)
    {
        foreach (var slot in slots) slot.HandleTimeout();
        audioPlayer!.HandleTimeout();
    }

    static Tweener MoveTo(UiRect rect, float height, float seconds)
    {
        Tweening.Kill(rect);
        return Tweening.Value(rect, rect.AnchoredPosition.Y, height, seconds,
            y => rect.AnchoredPosition = rect.AnchoredPosition with { Y = y });
    }
}

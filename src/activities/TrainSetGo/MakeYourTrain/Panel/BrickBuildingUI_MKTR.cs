using Mobbi.UI;
using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>
/// The shelf of bricks above the yard, with the button that says "done". Away from the yard it is out of sight; there it peeks in,
/// and comes down while the child builds.
/// </summary>
public class BrickBuildingUI_MKTR : BrickBuildingDispenserController
{
    const float PeekSeconds = .5f;
    const float OpenSeconds = 1.05f;
    const float CloseSeconds = .65f;

    /// <summary>What an idle child is shown with a bare engine, and with its first carriage.⧉2</summary>
    public CloudDispenserUIElement[] engineUIs = [];
    public CloudDispenserUIElement[] carriagesUIs = [];

    /// <summary>Sucks up all bricks.</summary>
    public BrickBuildingClearBricksUI_MKTR clearBricksButton = null!;

    public UiButton buildingCompleteButton = null!;

    public SceneController_MKTR sceneController = null!;

    public UiRect arrow = null!;

    /// <summary>Off for a journey that begins somewhere else.</summary>
    public bool isEnabled = true;

    /// <summary>Where it opens from and to, and where it is out of sight.⧉3</summary>
    public Vector2 hiddenPos = new(0, 280);
    public Vector2 revealedPos = new(0, 40);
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
        // A closed one would jump open for it. Before it was ever open, nothing has shown the arrow yet.
        if (!IsShown) arrow.Object.IsActive = isEnabled;
        else Slide(revealedPos, hiddenPos, CloseSeconds);
        IsShown = false;
        clearBricksButton.HideUI();
    }

    /// <summary>Wired to the arrow.</summary>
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
        const float Bob = 75;
        if (!IsInPlay) return;
        if (!IsShown)
            foreach (var rect in new[] { Group, arrow })
                MoveTo(rect, rect.AnchoredPosition.Y - Bob, .75f).Eased(Ease.OutSine).Repeat(2, LoopMode.PingPong);
        Prompt(IsShown ? UIElements : []);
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
        if (!isEnabled) Settle();
    }

    void Slide(Vector2 from, Vector2 to, float seconds)
    {
        Tweening.Kill(Group);
        HandleTransition(from, to, seconds, Settle);
    }

    // Away from the yard it would go along with the camera, and be drawn all the way.
    void Settle()
    {
        arrow.Object.IsActive = Group.Object.IsActive = isEnabled;
        if (!isEnabled) Group.AnchoredPosition = disabledPosition;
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

using Mobbi.UI;
using Mobbi.Zelt.BrickBuilding;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Building yard controller. The player starts with a bare engine and builds on it. Whenever there is a brick or figure on the last cart,
/// another cart drives up, until building is finished.
/// </summary>
public class SceneController_MKTR : TrainStationController_TSG
{
    // Minimum number of train carts with which the player can end building.
    const int CartsToFinish = 3;

    // Number of train carts after the first carriage has been added. The engine counts as a cart.
    const int CartsWithFirstCarriage = 2;

    public BrickBuildingController_MKTR brickBuildingController = null!;

    public BrickBuildingUI_MKTR brickBuildingUI = null!;

    /// <summary>Figure of the conductor. Inactive until the train has a carriage.</summary>
    public TSG_Tottle quennaTottle = null!;

    /// <summary>Spot in the yard from which figures jump onto the train.</summary>
    public Transform conductorSeekTarget = null!;

    /// <summary>Spots in the yard for figures that have not found a seat on the train.</summary>
    public Transform[] standingSpots = [];

    /// <summary>Shelf slots that can drop a first brick, as an invitation to build.</summary>
    public BrickBuildingUIElement[] invitationToPlayBricks = [];

    public CloudDispenserUIElement[] numberBrickUiElements = [];

    /// <summary>Camera focus point for a close-up of the bare engine.</summary>
    public Transform cameraFocusPointIntro = null!;

    /// <summary>Camera focus point for the whole train.</summary>
    public Transform cameraFocusPointMain = null!;

    /// <summary>
    /// Spot where figures reappear in the yard: the conductor if the train has come without her, and riders who have lost their seat.
    /// </summary>
    public Transform quennaSpawnPoint = null!;

    /// <summary>Whether to introduce the player to building the next time that build mode starts.</summary>
    public bool buildModeIntro = true;

    readonly YardCrew crew;
    readonly BuildingIntroduction introduction;

    public SceneController_MKTR()
    {
        crew = new(this);
        introduction = new(this);
    }

    // Whether the train is only an engine, without carriages.
    static bool IsBareEngine => Train.cartAmount == 1;

    // The events below are never unsubscribed, because they only occur in the yard or their handlers check that the train is here.
    protected override void OnStarted()
    {
        quennaTottle.Object.IsActive = false;
        MainScene.SetDrivingInterfaceActive(false);
        MainScene.OnNavigationUiShown += HandleNavigationUiShown;
        foreach (var slot in numberBrickUiElements) slot.OnItemSpawned += HandleNumberBrickSpawned;
        brickBuildingController.OnTottleStranded += crew.ReturnToYard;
        brickBuildingController.OnBrickAdded += HandleBrickAddedToBase;
        Train.OnTap += HandleTrainTapped;
        Train.OnTrainParked += HandleTrainParked;
    }

    void HandleNavigationUiShown()
    {
        if (!IsActiveScene) return;
        MainScene.UpdateCameraFocusPoint(cameraFocusPointMain.Position);
        brickBuildingUI.HideUI();
        StopBuildMode();
    }

    static void HandleNumberBrickSpawned(Transform item)
    {
        if (item.Get<NumberBrick_MKTR>() is not { } brick) return;
        MainScene.PlayNumberVO(brick.number);
        brick.OnTap += _ => MainScene.PlayNumberVO(brick.number);
    }

    void HandleBrickAddedToBase(BuildComponent brick)
    {
        if (!IsActiveScene) return;
        crew.ReactToAddedBrick();
        if (brick is BasePlate || Train.AllCartsSpawned) return;
        if (IsBareEngine) HandleBrickAddedToEngine(brick);
        if (Train.CanSpawnNewCart) AddNextCart();
        if (!quennaTottle.Object.IsActive && Train.cartAmount >= CartsWithFirstCarriage) crew.CallConductor();
    }

    void HandleBrickAddedToEngine(BuildComponent brick)
    {
        // The camera is about to move, and with it the brick under a resting finger would leave the train again.
        (brick as BuildComponentProp_MKTR)?.StopDragging();
        MainScene.UpdateCameraFocusPoint(cameraFocusPointMain.Position);
        TrainLightsController_TSG.Instance.AliveOrNull()?.SetLightsActive(true);
    }

    void AddNextCart()
    {
        Train.AddCart();
        if (Train.cartAmount == CartsToFinish) brickBuildingUI.ShowBuildingCompleteButton();
    }

    void HandleTrainTapped(ITouchable touchable)
    {
        const float TapPause = .75f;
        if (!Train.IsBuildMode)
        {
            StartBuildMode();
            return;
        }
        if (brickBuildingController.LooseBricks.Find(static brick => !brick.IsDragging) is not { } looseBrick) return;
        Train.IsTappable = false;
        Sound.Play(SFX.rem_mobbi_prompt_01);
        looseBrick.Transform.Wobble().While(() => !looseBrick.IsDragging);
        CallAfter(TapPause, static () => Train.IsTappable = true);
    }

    void HandleTrainParked(TrainStationTrigger_TSG? station)
    {
        if (!IsActiveScene) return;
        Train.IsTouchable = true;
        bool isConductorLeftBehind = quennaTottle is { Object.IsActive: true, IsVisible: false };
        if (isConductorLeftBehind) crew.CallConductorBack();
    }

    public override void HandleActivityEnter()
    {
        base.HandleActivityEnter();
        Train.IsTouchable = false;
        if (!brickBuildingController.IsActiveScene) brickBuildingController.ToggleIsActiveScene();
        brickBuildingUI.Enable();
        NextFrame(StartBuildMode);
    }

    public override void HandleActivityExit()
    {
        foreach (var tottle in PresentTottles) tottle.StopTask();
        base.HandleActivityExit();
        if (brickBuildingController.IsActiveScene) brickBuildingController.ToggleIsActiveScene();
        brickBuildingUI.Disable();
        StopBuildMode();
    }

    public override void TurnOnMusic()
    {
        Sound.RaiseEvent("stop_music_loop", Transform);
        Sound.Play(SFX.tsg_scene01_loop);
    }

    public override void TurnOffMusic()
    {
        Sound.Stop(SFX.tsg_scene01_loop);
        Sound.RaiseEvent("play_music_loop", Transform);
    }

    /// <summary>Prompts an idle player: a figure waves, and the shelf slots with the most useful bricks wiggle.</summary>
    public override void HandleTimeOut()
    {
        CallAfter(.25f, () => crew.PickRandomFigure()?.WaveAtCamera());
        bool isBuildingEngine = brickBuildingUI.IsShown && IsBareEngine;
        bool isBuildingFirstCarriage = brickBuildingUI.IsShown && Train.cartAmount == CartsWithFirstCarriage;
        if (isBuildingEngine) brickBuildingUI.HandleEngineTimeout();
        else if (isBuildingFirstCarriage) brickBuildingUI.HandleCarriagesTimeout();
        else brickBuildingUI.HandleTimeout();
    }

    public void StartBuildMode()
    {
        if (Train.IsBuildMode || !IsActiveScene) return;
        Train.SetBuildMode(true);
        MainScene.ShowBuildModeUI();
        MainScene.SetDrivingInterfaceActive(false);
        brickBuildingController.SetBuildMode(true);
        if (!IsBareEngine) brickBuildingUI.ShowBuildingCompleteButton();
        if (buildModeIntro) RunCoroutine(introduction.Play());
        else brickBuildingUI.ShowUI();
    }

    /// <summary>Leaves build mode when the player has finished the train or the train leaves the yard.</summary>
    public void StopBuildMode()
    {
        if (!Train.IsBuildMode) return;
        // Leaves build mode first, because showing the navigation buttons calls this method again.
        Train.SetBuildMode(false);
        MainScene.ShowNavigationUI();
        MainScene.SetDrivingInterfaceActive(true);
        brickBuildingUI.HideBuildingCompleteButton();
        brickBuildingController.SetBuildMode(false);
        brickBuildingController.AssignBricksToMud();
        TrainLightsController_TSG.Instance.AliveOrNull()?.SetLightsActive(true);
    }

    protected override void HandleFirstVisit(TSG_Tottle tottle) => tottle.OnTap += crew.HandleTottleTap;
}

using Mobbi.UI;
using Mobbi.Zelt.BrickBuilding;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// The yard, where the journey begins with a bare engine. Each cart that the child builds on calls the next one in, the conductor comes
/// aboard, and the train is finished whenever the child says so.
/// </summary>
public class SceneController_MKTR : TrainStationController_TSG
{
    // With so many, the child is first offered to be done.
    const int CartsToFinish = 3;

    public BrickBuildingController_MKTR brickBuildingController = null!;

    public BrickBuildingUI_MKTR brickBuildingUI = null!;

    /// <summary>The conductor. She stays out of sight until the train has a carriage.</summary>
    public TSG_Tottle quennaTottle = null!;

    /// <summary>Where people walk to before they jump aboard.</summary>
    public Transform conductorSeekTarget = null!;

    /// <summary>Where those step aside to who have found no seat.</summary>
    public Transform[] standingSpots = [];

    /// <summary>One of these drops the very first brick.</summary>
    public BrickBuildingUIElement[] invitationToPlayBricks = [];

    public CloudDispenserUIElement[] numberBrickUiElements = [];

    /// <summary>The camera looks at the bare engine, and later at the whole train.⧉2</summary>
    public Transform cameraFocusPointIntro = null!;
    public Transform cameraFocusPointMain = null!;

    /// <summary>Where the conductor turns up if the train has come without her.</summary>
    public Transform quennaSpawnPoint = null!;

    /// <summary>Nobody has built here yet.</summary>
    public bool buildModeIntro = true;

    readonly YardCrew crew;

    public SceneController_MKTR() => crew = new(this);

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
        foreach (var tottle in Present) tottle.StopTask();
        base.HandleActivityExit();
        if (brickBuildingController.IsActiveScene) brickBuildingController.ToggleIsActiveScene();
        brickBuildingUI.Disable();
        StopBuildMode();
    }

    public override void TurnOnMusic()
    {
        Sound.Fire("stop_music_loop", Transform);
        Sound.Play(SFX.tsg_scene01_loop);
    }

    public override void TurnOffMusic()
    {
        Sound.Stop(SFX.tsg_scene01_loop);
        Sound.Fire("play_music_loop", Transform);
    }

    /// <summary>Somebody waves, and the bricks that the train needs next wiggle.</summary>
    public override void HandleTimeOut()
    {
        CallAfter(.25f, () => crew.RandomTottle?.WaveAt(null));
        if (brickBuildingUI.IsShown && Train.cartAmount == 2) brickBuildingUI.HandleCarriagesTimeout();
        else if (brickBuildingUI.IsShown && Train.cartAmount == 1) brickBuildingUI.HandleEngineTimeout();
        else brickBuildingUI.HandleTimeout();
    }

    public void StartBuildMode()
    {
        if (Train.IsBuildMode || !IsActiveScene) return;
        Train.SetBuildMode(true);
        MainScene.ShowBuildModeUI();
        MainScene.SetDrivingInterfaceActive(false);
        brickBuildingController.SetBuildMode(true);
        if (Train.cartAmount > 1) brickBuildingUI.ShowBuildingCompleteButton();
        if (buildModeIntro) Run(Introduce());
        else brickBuildingUI.ShowUI();
    }

    /// <summary>The train is as good as the child wants it, or rolls out of the yard in the middle of building.</summary>
    public void StopBuildMode()
    {
        if (!Train.IsBuildMode) return;
        // The buttons that it shows tell of the end of building in their turn.
        Train.SetBuildMode(false);
        MainScene.ShowNavigationUI();
        MainScene.SetDrivingInterfaceActive(true);
        brickBuildingUI.HideBuildingCompleteButton();
        brickBuildingController.SetBuildMode(false);
        brickBuildingController.AssignBricksToMud();
        TrainLightsController_TSG.Instance.OrNull()?.SetLightsActive(true);
    }

    protected override void HandleFirstVisit(TSG_Tottle tottle) => tottle.OnTap += crew.HandleTottleTap;

    // What is wired here stays wired: it happens nowhere else, or asks whether the train is here.
    protected override void OnStarted()
    {
        quennaTottle.Object.IsActive = false;
        MainScene.SetDrivingInterfaceActive(false);
        MainScene.OnNavigationUiShown += HandleNavigationUiShown;
        foreach (var slot in numberBrickUiElements) slot.OnItemSpawned += HandleNumberBrickSpawned;
        brickBuildingController.OnTottleStranded += crew.TakeBack;
        brickBuildingController.OnBrickAdded += HandleBrickAddedToBase;
        Train.OnTap += HandleTrainTapped;
        Train.OnTrainParked += HandleTrainParked;
    }

    // First only the engine, then the panel, and then one brick falls from the sky.
    IEnumerator<Wait> Introduce()
    {
        const float Pause = 2;
        MainScene.UpdateCameraFocusPoint(cameraFocusPointIntro.Position);
        buildModeIntro = false;
        yield return Wait.Seconds(Pause);
        if (!Train.IsBuildMode) yield break;
        brickBuildingUI.ShowUI();
        yield return Wait.Seconds(Pause);
        if (Train.IsBuildMode) DropInvitation();
    }

    void DropInvitation()
    {
        const float Aside = -1.5f;
        const float Depth = 3;
        var camera = Camera.For(this);
        var eye = camera.Transform.Position;
        var brick = Chance.Pick(invitationToPlayBricks).SpawnBrick(eye with { X = eye.X + Aside, Z = Depth });
        brick.Position = camera.TopEdge(brick.Position);
        var piece = brick.Require<BuildComponent>();
        piece.SetData(brickBuildingController);
        brickBuildingController.AddLooseBrick(piece);
        PlaySound(SFX.rem_mobbi_item_appear);
    }

    static void HandleNumberBrickSpawned(Transform item)
    {
        if (item.Get<NumberBrick_MKTR>() is not { } brick) return;
        MainScene.PlayNumberVO(brick.number);
        brick.OnTap += _ => MainScene.PlayNumberVO(brick.number);
    }

    void HandleBrickAddedToBase(BuildComponent piece)
    {
        if (!IsActiveScene) return;
        crew.TottleBrickAddedReaction();
        if (piece is BasePlate || Train.AllCartsSpawned) return;
        if (Train.cartAmount == 1)
        {
            // The camera is about to move, and would pull it off again.
            (piece as BuildComponentProp_MKTR)?.StopDragging();
            MainScene.UpdateCameraFocusPoint(cameraFocusPointMain.Position);
            TrainLightsController_TSG.Instance.OrNull()?.SetLightsActive(true);
        }
        if (Train.CanSpawnNewCart)
        {
            Train.AddCart();
            if (Train.cartAmount == CartsToFinish) brickBuildingUI.ShowBuildingCompleteButton();
        }
        if (!quennaTottle.Object.IsActive && Train.cartAmount >= 2) crew.CallConductor();
    }

    void HandleTrainTapped(ITouchable touchable)
    {
        const float Deaf = .75f;
        if (!Train.IsBuildMode) StartBuildMode();
        else if (brickBuildingController.LooseBricks.Find(static brick => !brick.IsDragging) is { } brick)
        {
            Train.IsTappable = false;
            Sound.Play(SFX.rem_mobbi_prompt_01);
            brick.Transform.Wobble().While(() => !brick.IsDragging);
            CallAfter(Deaf, static () => Train.IsTappable = true);
        }
    }

    void HandleTrainParked(TrainStationTrigger_TSG? station)
    {
        if (!IsActiveScene) return;
        Train.IsTouchable = true;
        if (quennaTottle is { Object.IsActive: true, IsVisible: false }) crew.CallConductorBack();
    }

    void HandleNavigationUiShown()
    {
        if (!IsActiveScene) return;
        MainScene.UpdateCameraFocusPoint(cameraFocusPointMain.Position);
        brickBuildingUI.HideUI();
        StopBuildMode();
    }
}

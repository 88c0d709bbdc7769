using Mobbi.UI;
using Mobbi.Zelt.BrickBuilding;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// The yard, where the journey begins with a bare engine. Each cart that the child builds on calls the next one in, the conductor comes
/// aboard, and the train is finished whenever the child says so.
/// </summary>
public partial class SceneController_MKTR : TrainStationController_TSG, IActiveSceneCheck
{
    public BrickBuildingController_MKTR? brickBuildingController;

    public BrickBuildingUI_MKTR brickBuildingUI = null!;

    /// <summary>The conductor. She stays out of sight until the train has a carriage.</summary>
    public TSG_Tottle quennaTottle = null!;

    /// <summary>Where people walk to before they jump aboard.</summary>
    public Transform conductorSeekTarget = null!;

    /// <summary>Where those step aside to who have found no seat.</summary>
    public Transform[] standingRoom = [];

    /// <summary>One of these drops the very first brick.</summary>
    public BrickBuildingUIElement[] invitationToPlayBricks = [];

    public CloudDispenserUIElement[] numberBrickUiElements = [];

    /// <summary>The camera looks at the bare engine, and later at the whole train.</summary>
    public Transform cameraFocusPointIntro = null!, cameraFocusPointMain = null!;

    /// <summary>Where the conductor turns up if the train has come without her.</summary>
    public Transform quennaSpawnPoint = null!;

    /// <summary>Nobody has built here yet.</summary>
    public bool buildModeIntro = true;

    Camera mainCamera = null!;

    public bool IsActiveScene => MainScene.IsInTrainStation(this);

    BrickBuildingController_MKTR Building => brickBuildingController!;

    BrickBuildingUI_MKTR Panel => brickBuildingUI!;

    public override void HandleActivityEnter()
    {
        base.HandleActivityEnter();
        MainScene.SetActiveTrainStation(this);
        Train.IsTouchable = false;
        SubscribeEvents();
        if (!Building.IsActiveScene) Building.ToggleIsActiveScene();
        ResetTimeout();
        Panel.Enable();
        NextFrame(StartBuildMode);
    }

    public override void HandleActivityExit()
    {
        base.HandleActivityExit();
        MainScene.ResetActiveTrainStation();
        if (Building.IsActiveScene) Building.ToggleIsActiveScene();
        UnsubscribeEvents();
        Panel.Disable();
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
        const float WaveAfter = .25f;
        CallAfter(WaveAfter, () => Anybody()?.WaveAt(mainCamera.Transform));
        if (Panel.IsShown && Train.NumCarts == 2) Panel.HandleCarriagesTimeout();
        else if (Panel.IsShown && Train.NumCarts == 1) Panel.HandleEngineTimeout();
        else Panel.HandleTimeout();
    }

    protected override void OnCreated() => mainCamera = Camera.Of(this);

    protected override void OnStarted()
    {
        base.OnStarted();
        Conductor.Object.IsActive = false;
        Building.OnTottleStranded += TakeBack;
        MainScene.SetDrivingInterfaceActive(false);
    }

    void SubscribeEvents()
    {
        foreach (var slot in Panel.UIElements) slot.OnItemSpawned += HandleItemSpawned;
        Train.OnTap += HandleTrainTapped;
        Train.OnTrainParked += HandleTrainParked;
        foreach (var slot in numberBrickUiElements) slot.OnItemSpawned += HandleNumberBrickSpawned;
        Building.OnBrickAdded += HandleBrickAddedToBase;
        MainScene.OnNavigationUiShown += HandleNavigationUiShown;
    }

    void UnsubscribeEvents()
    {
        foreach (var slot in Panel.UIElements) slot.OnItemSpawned -= HandleItemSpawned;
        Train.OnTap -= HandleTrainTapped;
        Train.OnTrainParked -= HandleTrainParked;
        foreach (var slot in numberBrickUiElements) slot.OnItemSpawned -= HandleNumberBrickSpawned;
        Building.OnBrickAdded -= HandleBrickAddedToBase;
        MainScene.OnNavigationUiShown -= HandleNavigationUiShown;
    }
}

using Mobbi.AttachPoints;
using Mobbi.UI;
using Quillmark.Core;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Main controller of the train play set. Manages the on-screen buttons, the camera focus point, the active station and its music, the
/// attach points for figures, and the prompts for an idle player.
/// </summary>
public class SceneController_TSG : SceneSingleton<SceneController_TSG>
{
    /// <summary>Buttons that take the train to the previous and the next station, in this order.</summary>
    public UiButton[] navigationButtons = [];

    /// <summary>Button that leaves build mode.</summary>
    public UiButton backButton = null!;

    public DrivingControlsPanel_TSG drivingControlsPanel = null!;

    /// <summary>Button that brakes the train. Its object also has a <see cref="StopButton_TSG"/>.</summary>
    public UiButton stopButton = null!;

    public CameraFocusPoint cameraFocusPoint = null!;

    public TransitionWipe transitionWipe = null!;

    public NumberVOController_TSG numberVOController = null!;

    /// <summary>Time without any touch until the player is prompted, in seconds.</summary>
    public float timeOutPeriod = 8;

    readonly AttachPointRegistry attachPoints = new();
    readonly RideButtons buttons;
    TimeOutManager_TSG timeOutManager = null!;
    bool isTouched;

    public SceneController_TSG() => buttons = new(this);

    public event Action? OnNavigationUiShown;

    public event Action? OnNavigationUiHidden;

    public event Action? OnBuildModeUIShown;

    /// <summary>Whether the driving controls are shown and the player can drive the train.</summary>
    public bool IsDrivingInterfaceShown { get; private set; }

    /// <summary>Controller of the station that the train is at, or null between stations.</summary>
    public TrainStationController_TSG? ActiveTrainStation { get; private set; }

    /// <summary>
    /// Controller of the station that the train is at or has last left, or null. Figures that are still jumping when the train leaves get
    /// on or off at this station.
    /// </summary>
    public TrainStationController_TSG? LastTrainStation { get; private set; }

    public bool IsCloudTransitionRunning => transitionWipe.IsRunning;

    public bool IsScreenCoveredByClouds => transitionWipe.IsCoveringScreen;

    // Runs before all other components of the railway line, because they use this controller.
    protected override int Order => -200;

    protected override void OnCreated()
    {
        base.OnCreated();
        timeOutManager = new(timeOutPeriod);
        Sound.GetPlaylist().SetTunes("mus_tsg_train_loop");
    }

    protected override void OnStarted()
    {
        backButton.Clicked += ShowNavigationUI;
        buttons.SetNavigationShown(true);
        ResetTimeout();
    }

    public void RegisterTimeOutHandler(ITimeOutHandler handler) => timeOutManager.Register(handler);

    public void UnregisterTimeOutHandler(ITimeOutHandler handler) => timeOutManager.Unregister(handler);

    public void ResetTimeout() => timeOutManager.ResetTimer();

    public void CancelTimeout() => timeOutManager.Stop();

    public void SetActiveTrainStation(TrainStationController_TSG station)
    {
        if (ActiveTrainStation == station) return;
        LastTrainStation = station;
        ActiveTrainStation = station;
        if (BackgroundMusic.IsAllowed) station.TurnOnMusic();
        ResetTimeout();
    }

    public void ResetActiveTrainStation()
    {
        if (BackgroundMusic.IsAllowed) ActiveTrainStation.AliveOrNull()?.TurnOffMusic();
        ActiveTrainStation = null;
    }

    public bool IsInTrainStation(TrainStationController_TSG station) => ActiveTrainStation == station;

    public void StartTrackMusic()
    {
        if (BackgroundMusic.IsAllowed) Sound.RaiseEvent("play_music_loop", Transform);
    }

    /// <summary>Shows the navigation buttons again. Has no effect in build mode, because showing them would end it.</summary>
    public void RestoreNavigationUI()
    {
        if (!TrainController_TSG.Instance.IsBuildMode) ShowNavigationUI();
    }

    public void ShowNavigationUI()
    {
        buttons.SetNavigationShown(true);
        HideBuildModeUI();
        OnNavigationUiShown?.Invoke();
    }

    public void HideNavigationUI()
    {
        buttons.SetNavigationShown(false);
        OnNavigationUiHidden?.Invoke();
    }

    public void ShowBuildModeUI()
    {
        HideNavigationUI();
        buttons.ShowBack();
        OnBuildModeUIShown?.Invoke();
    }

    public void HideBuildModeUI() => buttons.HideBack();

    public void SetDrivingInterfaceActive(bool value)
    {
        if (IsDrivingInterfaceShown && !value) Audio_TrainSetGo.PlaySound(Audio_TrainSetGo.SFX.tsg_train_off_01);
        IsDrivingInterfaceShown = value;
        if (value) drivingControlsPanel.ShowDrivingInterface();
        else drivingControlsPanel.HideDrivingInterface();
    }

    /// <summary>
    /// Shows or hides the Stop button. Call this every frame, because a button that is fading out can be shown again only afterwards.
    /// </summary>
    public void SetStopButtonActive(bool value) => buttons.SetStopShown(value);

    public void UpdateCameraFocusPoint(Vector3 position) => cameraFocusPoint.Transform.Position = position;

    /// <summary>Plays the cloud transition from right to left, and then shows the navigation buttons again.</summary>
    /// <param name="transitionDuration">Duration of the transition, in seconds.</param>
    public void CloudTransitionRightToLeft(float transitionDuration)
    {
        HideNavigationUI();
        transitionWipe.Show();
        transitionWipe.RightToLeft(transitionDuration, onComplete: RestoreNavigationUI);
    }

    /// <summary>
    /// Plays the cloud transition from left to right, and then shows the navigation buttons again. Does not hide them in the meantime.
    /// </summary>
    /// <param name="transitionDuration">Duration of the transition, in seconds.</param>
    public void CloudTransitionLeftToRight(float transitionDuration)
    {
        transitionWipe.Show();
        transitionWipe.LeftToRight(transitionDuration, onComplete: RestoreNavigationUI);
    }

    public void PlayNumberVO(int number) => numberVOController.PlayNumberVO(number);

    /// <summary>Leaves the play set and returns to the menu.</summary>
    public void NavigateHome() => ServiceContainer.GetService<INavigationService>()?.PopNavigationCommand();

    /// <summary>
    /// Gives a figure access to all attach points of its kind: seats for people, and figures' arms for pets. This includes attach points
    /// that are registered later.
    /// </summary>
    public void RegisterTottle(TSG_Tottle tottle) => tottle.attachPoints = attachPoints.GetPointsFor(tottle);

    public void RegisterAttachPoint(AttachPoint point) => attachPoints.Add(point);

    public void UnregisterAttachPoint(AttachPoint point) => attachPoints.Remove(point);

    /// <summary>
    /// Returns a free seat on the train. If there is none, removes a random rider from its seat and returns that rider too.
    /// </summary>
    public (TrainTottleAttachPoint_TSG Seat, TSG_Tottle? Tottle) GetTrainTottleAttachPoint() => attachPoints.VacateTrainSeat();

    // Restarts the idle timer when the last finger is lifted. While a finger is down, the player does not count as idle.
    protected override void OnUpdate()
    {
        bool hasFinger = Pointers.Fingers.Count > 0;
        if (isTouched == hasFinger) return;
        isTouched = hasFinger;
        if (isTouched) CancelTimeout();
        else ResetTimeout();
    }

    protected override void OnDestroyed()
    {
        timeOutManager.Clear();
        base.OnDestroyed();
    }
}

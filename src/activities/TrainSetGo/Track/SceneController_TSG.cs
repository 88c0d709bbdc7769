using Mobbi.AttachPoints;
using Mobbi.Settings;
using Mobbi.UI;
using Quillmark.Core;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Holds the whole line together: the buttons over it, the camera's aim, the station where the child plays, its music, and who invites an
/// idle child.
/// </summary>
public partial class SceneController_TSG : Component, ITimeOutHandler
{
    const float Fading = .5f;

    const string TrackMusic = "mus_tsg_train_loop";

    /// <summary>To the next station and to the one before.</summary>
    public UiButton[] navigationButtons = [];

    /// <summary>Ends building.</summary>
    public UiButton backButton = null!;

    public DrivingControlsPanel_TSG drivingControlsPanel = null!;

    /// <summary>Has a <see cref="StopButton_TSG"/> beside it.</summary>
    public UiButton stopButton = null!;

    public CameraFocusPoint cameraFocusPoint = null!;

    public TransitionWipe transitionWipe = null!;

    public NumberVOController_TSG numberVOController = null!;

    /// <summary>Seconds without a touch after which the child is invited.</summary>
    public float timeOutPeriod = 8;

    TimeOutManager_TSG? timeOutManager;
    bool isMusicOn = true;
    Glide? stopButtonFadeSequence;

    public event Action? OnNavigationUiShown, OnNavigationUiHidden, OnBuildModeUIShown;

    public static SceneController_TSG Instance { get; private set; } = null!;

    /// <summary>Whether the child can drive now.</summary>
    public bool IsDrivingInterfaceShown { get; private set; }

    /// <summary>Where the train stands and the child plays, or none.</summary>
    public TrainStationController_TSG? ActiveTrainStation { get; private set; }

    /// <summary>Where it stands or stood last: whoever is in the middle of a jump when it leaves gets on or off there.</summary>
    public TrainStationController_TSG? LastTrainStation { get; private set; }

    public bool AreCloudsPassing => transitionWipe.IsPassing;

    public bool DoCloudsHideAll => transitionWipe.HidesAll;

    // Everybody on the line looks for it.
    protected override int Order => -200;

    public void RegisterTimeOutHandler(ITimeOutHandler handler) => timeOutManager?.Register(handler);

    public void UnregisterTimeOutHandler(ITimeOutHandler handler) => timeOutManager?.Unregister(handler);

    public void ResetTimeout() => timeOutManager?.ResetTimer();

    public void CancelTimeout() => timeOutManager?.Stop();

    public void HandleTimeOut() { }

    public void SetActiveTrainStation(TrainStationController_TSG? station)
    {
        (ActiveTrainStation, LastTrainStation) = (station, station ?? LastTrainStation);
        StartActiveSceneMusic();
    }

    public void ResetActiveTrainStation()
    {
        StopActiveSceneMusic();
        ActiveTrainStation = null;
    }

    public bool IsInTrainStation(TrainStationController_TSG station) => ActiveTrainStation == station;

    public void StartActiveSceneMusic()
    {
        if (isMusicOn) ActiveTrainStation.OrNone()?.TurnOnMusic();
    }

    public void StopActiveSceneMusic()
    {
        if (isMusicOn) ActiveTrainStation.OrNone()?.TurnOffMusic();
    }

    public void StartTrackMusic()
    {
        if (isMusicOn) Sound.Fire("play_music_loop", Transform);
    }

    /// <summary>After a ride. If that has ended where the child builds, the buttons wait: showing them would end the building.</summary>
    public void ReturnNavigationUI()
    {
        if (TrainController_TSG.Instance.OrNone() is not { IsBuildMode: true }) ShowNavigationUI();
    }

    public void ShowNavigationUI()
    {
        foreach (var button in navigationButtons) Show(button);
        HideBuildModeUI();
        OnNavigationUiShown?.Invoke();
    }

    public void HideNavigationUI()
    {
        foreach (var button in navigationButtons) Hide(button);
        OnNavigationUiHidden?.Invoke();
    }

    public void ShowBuildModeUI()
    {
        HideNavigationUI();
        backButton.Object.IsActive = true;
        Show(backButton);
        OnBuildModeUIShown?.Invoke();
    }

    public void HideBuildModeUI() => Hide(backButton!).WhenDone(() => backButton.Object.IsActive = false);

    public void SetDrivingInterfaceActive(bool value)
    {
        if (IsDrivingInterfaceShown && !value) Audio_TrainSetGo.PlaySound(Audio_TrainSetGo.SFX.tsg_train_off_01);
        IsDrivingInterfaceShown = value;
        if (value) drivingControlsPanel.ShowDrivingInterface();
        else drivingControlsPanel.HideDrivingInterface();
    }

    /// <summary>To be asked again in each frame: a button that is just fading away comes back only after it has gone.</summary>
    public void SetStopButtonActive(bool value)
    {
        var button = stopButton!;
        if (value == button.Object.IsActive) return;
        if (value)
        {
            button.Object.IsActive = true;
            GroupOf(button).FadeTo(1, Fading).WhenDone(button.The<StopButton_TSG>().Highlight);
        }
        else if (stopButtonFadeSequence is not { IsAlive: true })
        {
            Glides.Kill(GroupOf(button));
            stopButtonFadeSequence = GroupOf(button).FadeTo(0, Fading).WhenDone(() => stopButton.Object.IsActive = false);
        }
    }

    public void UpdateCameraFocusPoint(Vector3 position) => cameraFocusPoint.Transform.Position = position;

    /// <param name="onComplete">Not called: after the clouds come the buttons.</param>
    public void CloudTransitionRightToLeft(float transitionDuration, Action? onComplete)
    {
        HideNavigationUI();
        transitionWipe.Show();
        transitionWipe.RightToLeft(transitionDuration, ReturnNavigationUI);
    }

    /// <inheritdoc cref="CloudTransitionRightToLeft"/>
    public void CloudTransitionLeftToRight(float transitionDuration, Action? onComplete)
    {
        transitionWipe.Show();
        transitionWipe.LeftToRight(transitionDuration, ReturnNavigationUI);
    }

    public void PlayNumberVO(int number) => numberVOController.PlayNumberVO(number);

    /// <summary>Leaves the activity.</summary>
    public void NavigateHome() => ServiceContainer.GetService<INavigationService>()?.PopNavigationCommand();

    protected override void OnCreated()
    {
        Instance = this;
        // Without settings, as in a picture of one scene, there is music.
        isMusicOn = ServiceContainer.GetService<SettingsService>()?.GetSetting(PreferenceKeys.BackgroundMusic) is not false;
        timeOutManager = new(timeOutPeriod);
        Sound.Playlist().With(TrackMusic);
    }

    protected override void OnStarted()
    {
        backButton.Clicked += ShowNavigationUI;
        foreach (var button in navigationButtons) Show(button);
    }

    protected override void OnDestroyed()
    {
        UnregisterTimeOutHandler(this);
        timeOutManager?.Clear();
        timeOutManager = null;
        if (Instance == this) Instance = null!;
    }

    // A button fades with its sign, and lets fingers through as soon as it goes.
    static UiGroup GroupOf(UiButton button) => button.Object.GetOrAdd<UiGroup>();

    static void Show(UiButton button) => Fade(button, true);

    static Glide Hide(UiButton button) => Fade(button, false);

    static Glide Fade(UiButton button, bool isShown)
    {
        var group = GroupOf(button);
        button.IsInteractable = group.BlocksTouches = isShown;
        Glides.Kill(group);
        return group.FadeTo(isShown ? 1 : 0, Fading);
    }
}

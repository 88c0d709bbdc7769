using Mobbi.AttachPoints;
using Mobbi.UI;
using Quillmark.Core;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Holds the whole line together: the buttons over it, the camera's aim, the station where the child plays, its music, where people can be
/// put, and who invites an idle child.
/// </summary>
public class SceneController_TSG : SceneSingleton<SceneController_TSG>
{
    const float FadeSeconds = .5f;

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

    // Seats are for people, and people's arms for pets.
    readonly List<AttachPoint> allTottleAttachPoints = [];
    readonly List<AttachPoint> petHoldPoints = [];
    TimeOutManager_TSG timeOutManager = null!;
    bool isTouched;
    Tweener? stopButtonFadeSequence;

    public event Action? OnNavigationUiShown, OnNavigationUiHidden, OnBuildModeUIShown;

    /// <summary>Whether the child can drive now.</summary>
    public bool IsDrivingInterfaceShown { get; private set; }

    /// <summary>Where the train stands and the child plays, or none.</summary>
    public TrainStationController_TSG? ActiveTrainStation { get; private set; }

    /// <summary>Where it stands or stood last: whoever is in the middle of a jump when it leaves gets on or off there.</summary>
    public TrainStationController_TSG? LastTrainStation { get; private set; }

    public bool AreCloudsPassing => transitionWipe.IsPassing;

    public bool DoCloudsCoverScreen => transitionWipe.CoversScreen;

    // Everybody on the line looks for it.
    protected override int Order => -200;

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
        if (BackgroundMusic.IsAllowed) ActiveTrainStation.OrNull()?.TurnOffMusic();
        ActiveTrainStation = null;
    }

    public bool IsInTrainStation(TrainStationController_TSG station) => ActiveTrainStation == station;

    public void StartTrackMusic()
    {
        if (BackgroundMusic.IsAllowed) Sound.Fire("play_music_loop", Transform);
    }

    /// <summary>After a ride. If that has ended where the child builds, the buttons wait: showing them would end the building.</summary>
    public void ReturnNavigationUI()
    {
        if (!TrainController_TSG.Instance.IsBuildMode) ShowNavigationUI();
    }

    public void ShowNavigationUI()
    {
        foreach (var button in navigationButtons) Fade(button, true);
        HideBuildModeUI();
        OnNavigationUiShown?.Invoke();
    }

    public void HideNavigationUI()
    {
        foreach (var button in navigationButtons) Fade(button, false);
        OnNavigationUiHidden?.Invoke();
    }

    public void ShowBuildModeUI()
    {
        HideNavigationUI();
        backButton.Object.IsActive = true;
        Fade(backButton, true);
        OnBuildModeUIShown?.Invoke();
    }

    public void HideBuildModeUI() => Fade(backButton, false).WhenDone(() => backButton.Object.IsActive = false);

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
        if (value == stopButton.Object.IsActive) return;
        if (value)
        {
            stopButton.Object.IsActive = true;
            Fade(stopButton, true).WhenDone(stopButton.Require<StopButton_TSG>().Highlight);
        }
        else if (stopButtonFadeSequence is not { IsAlive: true })
            stopButtonFadeSequence = Fade(stopButton, false).WhenDone(() => stopButton.Object.IsActive = false);
    }

    public void UpdateCameraFocusPoint(Vector3 position) => cameraFocusPoint.Transform.Position = position;

    /// <summary>After the clouds come the buttons.</summary>
    public void CloudTransitionRightToLeft(float transitionDuration)
    {
        HideNavigationUI();
        transitionWipe.Show();
        transitionWipe.RightToLeft(transitionDuration, ReturnNavigationUI);
    }

    /// <inheritdoc cref="CloudTransitionRightToLeft"/>
    public void CloudTransitionLeftToRight(float transitionDuration)
    {
        transitionWipe.Show();
        transitionWipe.LeftToRight(transitionDuration, ReturnNavigationUI);
    }

    public void PlayNumberVO(int number) => numberVOController.PlayNumberVO(number);

    /// <summary>Leaves the activity.</summary>
    public void NavigateHome() => ServiceContainer.GetService<INavigationService>()?.PopNavigationCommand();

    /// <summary>Somebody can be put wherever there is a place, also one that comes later.</summary>
    public void RegisterTottle(TSG_Tottle tottle) => tottle.attachPoints = tottle.IsPet ? petHoldPoints : allTottleAttachPoints;

    public void RegisterAttachPoint(AttachPoint point)
    {
        if (!PointsOfKind(point).Contains(point)) PointsOfKind(point).Add(point);
    }

    public void UnregisterAttachPoint(AttachPoint point) => PointsOfKind(point).Remove(point);

    /// <summary>A seat on the train. If all are taken, somebody has to get up, and is told too.</summary>
    public (TrainTottleAttachPoint_TSG Seat, TSG_Tottle? Tottle) GetTrainTottleAttachPoint()
    {
        // Nobody could sit down where a brick stands, or on one that lies about.
        var seats = allTottleAttachPoints.OfType<TrainTottleAttachPoint_TSG>()
            .Where(static seat => seat is { IsBlocked: false, IsParentPropAttached: true }).ToList();
        if (seats.Find(static seat => seat.IsAvailable) is { } free) return (free, null);
        var taken = Chance.Pick(seats.Count > 0 ? seats : allTottleAttachPoints.OfType<TrainTottleAttachPoint_TSG>().ToList());
        var tottle = taken.Attached as TSG_Tottle;
        tottle?.Detach();
        return (taken, tottle);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        timeOutManager = new(timeOutPeriod);
        Sound.Playlist().With("mus_tsg_train_loop");
    }

    protected override void OnStarted()
    {
        backButton.Clicked += ShowNavigationUI;
        foreach (var button in navigationButtons) Fade(button, true);
        ResetTimeout();
    }

    // As long as a finger is down, nobody is idle.
    protected override void OnUpdate()
    {
        if (isTouched == Pointers.Fingers.Count > 0) return;
        isTouched = !isTouched;
        if (isTouched) CancelTimeout();
        else ResetTimeout();
    }

    protected override void OnDestroyed()
    {
        timeOutManager.Clear();
        base.OnDestroyed();
    }

    // A button fades with its sign, and lets fingers through as soon as it goes.
    static Tweener Fade(UiButton button, bool isShown)
    {
        var group = button.Object.GetOrAdd<UiGroup>();
        Tweening.Kill(group);
        group.BlocksTouches = isShown;
        button.IsInteractable = isShown;
        return group.FadeTo(isShown ? 1 : 0, FadeSeconds);
    }

    List<AttachPoint> PointsOfKind(AttachPoint point) => point is PetHoldPoint_TSG ? petHoldPoints : allTottleAttachPoints;
}

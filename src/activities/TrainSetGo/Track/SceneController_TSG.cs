using Mobbi.AttachPoints;
using Mobbi.UI;
using Quillmark.Core;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Main controller of the line. It manages the buttons, the camera focus, the active station and its music, the attach points for figures,
/// and the prompts for an idle player.
/// </summary>
public class SceneController_TSG : SceneSingleton<SceneController_TSG>
{
    const float FadeSeconds = .5f;

    /// <summary>Buttons for the previous and the next station, in this order.</summary>
    public UiButton[] navigationButtons = [];

    /// <summary>Button that ends building.</summary>
    public UiButton backButton = null!;

    public DrivingControlsPanel_TSG drivingControlsPanel = null!;

    /// <summary>Button that stops the train. Its object also has a <see cref="StopButton_TSG"/>.</summary>
    public UiButton stopButton = null!;

    public CameraFocusPoint cameraFocusPoint = null!;

    public TransitionWipe transitionWipe = null!;

    public NumberVOController_TSG numberVOController = null!;

    /// <summary>Time without a touch after which the player is prompted, in seconds.</summary>
    public float timeOutPeriod = 8;

    // Figures can be put on seats, and pets into figures' arms.
    readonly List<AttachPoint> allTottleAttachPoints = [];
    readonly List<AttachPoint> petHoldPoints = [];
    TimeOutManager_TSG timeOutManager = null!;
    bool isTouched;
    Tweener? stopButtonFadeSequence;

    public event Action? OnNavigationUiShown;

    public event Action? OnNavigationUiHidden;

    public event Action? OnBuildModeUIShown;

    /// <summary>Whether the player can drive the train.</summary>
    public bool IsDrivingInterfaceShown { get; private set; }

    /// <summary>Station at which the train stands, or null on the open line.</summary>
    public TrainStationController_TSG? ActiveTrainStation { get; private set; }

    /// <summary>
    /// Station at which the train stands or has last stood, or null. A figure that is still jumping when the train leaves gets on or off
    /// there.
    /// </summary>
    public TrainStationController_TSG? LastTrainStation { get; private set; }

    public bool AreCloudsPassing => transitionWipe.IsPassing;

    public bool DoCloudsCoverScreen => transitionWipe.CoversScreen;

    // Before all other components on the line, because they use this one.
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

    /// <summary>
    /// Shows the navigation buttons after a ride. They stay hidden while the player builds, because showing them would end building.
    /// </summary>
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

    /// <summary>
    /// Shows or hides the Stop button. Has to be called in each frame: a button that is fading out can only be shown again afterwards.
    /// </summary>
    public void SetStopButtonActive(bool value)
    {
        if (value == stopButton.Object.IsActive) return;
        if (value)
        {
            stopButton.Object.IsActive = true;
            Fade(stopButton, true).WhenDone(stopButton.Require<StopButton_TSG>().Highlight);
            return;
        }
        bool isFadingOut = stopButtonFadeSequence is { IsAlive: true };
        if (!isFadingOut) stopButtonFadeSequence = Fade(stopButton, false).WhenDone(() => stopButton.Object.IsActive = false);
    }

    public void UpdateCameraFocusPoint(Vector3 position) => cameraFocusPoint.Transform.Position = position;

    /// <summary>Moves clouds across the screen from right to left. The navigation buttons return afterwards.</summary>
    public void CloudTransitionRightToLeft(float transitionDuration)
    {
        HideNavigationUI();
        transitionWipe.Show();
        transitionWipe.RightToLeft(transitionDuration, ReturnNavigationUI);
    }

    /// <summary>Moves clouds across the screen from left to right. The navigation buttons return afterwards.</summary>
    public void CloudTransitionLeftToRight(float transitionDuration)
    {
        transitionWipe.Show();
        transitionWipe.LeftToRight(transitionDuration, ReturnNavigationUI);
    }

    public void PlayNumberVO(int number) => numberVOController.PlayNumberVO(number);

    /// <summary>Leaves the play set.</summary>
    public void NavigateHome() => ServiceContainer.GetService<INavigationService>()?.PopNavigationCommand();

    /// <summary>Lets a figure use all attach points of its kind, also those that are added later.</summary>
    public void RegisterTottle(TSG_Tottle tottle) => tottle.attachPoints = tottle.IsPet ? petHoldPoints : allTottleAttachPoints;

    public void RegisterAttachPoint(AttachPoint point)
    {
        if (!PointsOfKind(point).Contains(point)) PointsOfKind(point).Add(point);
    }

    public void UnregisterAttachPoint(AttachPoint point) => PointsOfKind(point).Remove(point);

    /// <summary>Returns a seat on the train. If all seats are taken, a random rider has to get up, and is also returned.</summary>
    public (TrainTottleAttachPoint_TSG Seat, TSG_Tottle? Tottle) GetTrainTottleAttachPoint()
    {
        // Seats under a brick or on a loose one cannot be used.
        var seats = allTottleAttachPoints.OfType<TrainTottleAttachPoint_TSG>()
            .Where(static seat => seat is { IsBlocked: false, IsParentPropAttached: true }).ToList();
        if (seats.Find(static seat => seat.IsAvailable) is { } free) return (free, null);
        var takenSeat = Chance.Pick(seats.Count > 0 ? seats : allTottleAttachPoints.OfType<TrainTottleAttachPoint_TSG>().ToList());
        var rider = takenSeat.Attached as TSG_Tottle;
        rider?.Detach();
        return (takenSeat, rider);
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

    // The player is not idle while a finger is down.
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

    // Fades a button together with its sign. It stops receiving touches as soon as it begins to fade out.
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

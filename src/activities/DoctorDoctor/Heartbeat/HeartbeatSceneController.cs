namespace Mobbi.DoctorDoctor;

/// <summary>
/// Controller of the heartbeat scene. The doctor hears a swallowed toy in the patient's heartbeat, and the player finds it with an X-ray
/// lens.
/// </summary>
sealed class HeartbeatSceneController : RoomController<HeartbeatSceneController>
{
    /// <summary>Large X-ray view of the patient in the X-ray box.</summary>
    public HeartbeatXRayUI xrayUI = null!;

    public AttachPoint couchAttachPoint = null!;
    public AttachPoint stoolAttachPoint = null!;
    public HeartbeatFig[] parents = [];
    public HeartbeatFig[] children = [];
    public HeartbeatXRayBox xRayBox = null!;
    public HeartbeatDoctor doctorWennet = null!;
    public ConfettiCelebration confetti = null!;
    public HeartbeatBrick heartbeatBrick = null!;
    public Transform centerStage = null!;
    public Transform awayFromPatientPointLeft = null!;
    public Transform awayFromPatientPointRight = null!;

    /// <summary>Point from which figures jump onto the couch. Keeps them from walking through the furniture.</summary>
    public Transform inFrontOfCouch = null!;

    /// <summary>Point from which figures jump into the X-ray box.</summary>
    public Transform inFrontOfBox = null!;

    public Ailment[] possibleChildAilments = [Ailment.Bell, Ailment.SqueakyBall, Ailment.AlarmClock, Ailment.Trumpet, Ailment.Frog];
    public Ailment[] possibleParentAilments = [Ailment.Phone, Ailment.Whistle, Ailment.Radio, Ailment.Mouse, Ailment.Keys];

    HeartbeatRoute route = null!;

    /// <summary>Types of toys that a figure can swallow.</summary>
    public enum Ailment { None, Bell, SqueakyBall, AlarmClock, Trumpet, Frog, Phone, Whistle, Radio, Mouse, Keys, Lolly }

    /// <summary>Stages of the heartbeat game. The patient is examined, X-rayed, and examined again.</summary>
    public enum HeartBeatState { None, ChildWaitingForCheckUp, ChildWaitingForXRay, ChildCured, GameOver }

    /// <summary>The heartbeat scene's controller. Use only from objects of this scene, which never outlive it.</summary>
    public static HeartbeatSceneController Room => Instance!;

    public HeartBeatState currentGamePlayState { get; internal set; }

    /// <summary>Parent of the current patient.</summary>
    public HeartbeatFig parent { get; private set; } = null!;

    /// <summary>Current patient, who is always a kid.</summary>
    public HeartbeatFig child { get; private set; } = null!;

    public SeatApproach StoolApproach => new(stoolAttachPoint, stoolAttachPoint.Transform, StoppingDistance: 1, JumpHeight: .75f);

    public SeatApproach CouchApproach => new(couchAttachPoint, inFrontOfCouch, StoppingDistance: .3f, JumpHeight: .75f);

    public SeatApproach XRayBoxApproach => new(xRayBox.Point, inFrontOfBox, StoppingDistance: .3f, JumpHeight: .5f);

    /// <summary>Whether the patient is cured, but the doctor still has to listen to the heart again.</summary>
    public bool IsChildCured => currentGamePlayState == HeartBeatState.ChildCured;

    IEnumerable<HeartbeatFig> Patients => parents.Concat(children);

    public void PlayHeartbeatAudio(Ailment ailment, bool isXray) => PlayAudio(AudioId.GetHeartSound(ailment, isXray));

    /// <summary>Celebrates the patient's healthy heart. The family then leaves, and the next one comes in.</summary>
    public void CelebrateHealthyHeart()
    {
        currentGamePlayState = HeartBeatState.GameOver;
        ShowHeart(HeartbeatBrick.HeartState.Good);
        StartRoutine(ShowOutro());
        parent.Celebrate();
        child.Celebrate();
        confetti.PlayAllConfetti(3.5f);
        PlayAudio(AudioId.KidCheer);
    }

    /// <summary>Shows that the patient's heart is not healthy, and unlocks the X-ray box.</summary>
    public void SendChildToXRay()
    {
        currentGamePlayState = HeartBeatState.ChildWaitingForXRay;
        ShowHeart(HeartbeatBrick.HeartState.Bad);
        if (xRayBox.IsActive) xRayBox.SignalForAttention();
        else xRayBox.Activate();
        parent.ShowConcern();
        child.LaughWhileSitting();
        doctorWennet.ShowConcern();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        confetti.SetConfettiPosition();
        SetupParentAndChild(isFirstTime: true);
        ShowIntro();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        confetti.ForceStop();
        xrayUI.Hide();
        doctorWennet.StopTask();
        TearDownParentAndChild();
    }

    public override void HandleTimeOut()
    {
        if (xrayUI.IsShowing)
        {
            xrayUI.SignalForAttention();
            return;
        }
        if (route.IsXRayNext) xRayBox.SignalForAttention();
        route.SendChildToNextStation();
    }

    protected override void Prepare()
    {
        foreach (var figure in Patients) figure.ResetToIdle();
        Patients.Hide();
        doctorWennet.Init();
        heartbeatBrick.SetHeartState(HeartbeatBrick.HeartState.Inactive);
        xRayBox.Restore();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        route = new(this);
        new XRayExamination(this, route).Subscribe();
        heartbeatBrick.OnTap += _ => HandleHeartbeatBrickTap();
        foreach (var seat in (AttachPoint[])[couchAttachPoint, stoolAttachPoint])
        {
            seat.OnItemAttached += HandleAttachPointAttach;
            seat.OnItemDetached += (_, _) => PlayResponse(AudioId.Unclick);
        }
        HeartbeatFigureInput responses = new(this, route);
        foreach (var figure in Patients.Append(doctorWennet)) responses.SubscribeTo(figure);
    }

    void SetupParentAndChild(bool isFirstTime)
    {
        var pair = isFirstTime ? DDPatientSelector.GetParentAndChild() : DDPatientSelector.GetNext();
        parent = parents.First(figure => figure.CharacterID == pair.Parent);
        child = children.First(figure => figure.CharacterID == pair.Child);
        parent.Ailment = GameRandom.Pick(possibleParentAilments);
        child.Ailment = GameRandom.Pick(possibleChildAilments);
        doctorWennet.Ailment = Ailment.Lolly;
        heartbeatBrick.SetHeartState(HeartbeatBrick.HeartState.Inactive);
        currentGamePlayState = HeartBeatState.ChildWaitingForCheckUp;
    }

    void TearDownParentAndChild()
    {
        currentGamePlayState = HeartBeatState.None;
        foreach (var figure in Patients)
        {
            figure.StopTask();
            figure.IsTouchable = true;
            figure.Ailment = Ailment.None;
        }
    }

    void ShowIntro()
    {
        parent.WalkIn(distanceFromScreenEdge: 2, StoolApproach);
        child.WalkIn(distanceFromScreenEdge: 1, CouchApproach);
        doctorWennet.Greet(stoolAttachPoint.Transform, child);
    }

    IEnumerator<Wait> ShowOutro()
    {
        yield return Wait.Seconds(5);
        child.LeaveScene(distanceFromScreenEdge: 2);
        parent.LeaveScene(distanceFromScreenEdge: 1);
        yield return Wait.Seconds(1);
        if (!xRayBox.IsOccupied) xRayBox.Deactivate();
        yield return Wait.Until(() => !child.IsShown() && !parent.IsShown());
        TearDownParentAndChild();
        SetupParentAndChild(isFirstTime: false);
        ShowIntro();
    }

    // Starts a coroutine that also ends when the player leaves the scene.
    void StartRoutine(IEnumerator<Wait> steps)
    {
        Routines.RemoveAll(static routine => !routine.IsRunning);
        Routines.Add(RunCoroutine(steps));
    }

    void HandleAttachPointAttach(IAttachable item, AttachPoint point)
    {
        PlayResponse(AudioId.Click);
        if (point == couchAttachPoint) route.SendDoctorToPatient();
    }

    void HandleHeartbeatBrickTap()
    {
        ResetTimeout();
        route.SendChildToNextStation();
    }

    void ShowHeart(HeartbeatBrick.HeartState state)
    {
        heartbeatBrick.SetHeartState(state);
        heartbeatBrick.Throb(4);
    }

    public static class AudioId
    {
        public const string HeartBeatHealthy = "heartbeat_healthy_beat";
        public const string HeartBeatLollyScan = "heartbeat_lollipop";
        public const string Jump = "default_jump";
        public const string Prompt = "default_prompt";
        public const string KidCheer = "kids_cheer";
        public const string DoorOpen = "heartbeat_window_open";
        public const string DoorClose = "heartbeat_window_close";
        public const string Click = "brick_click";
        public const string Unclick = "brick_unclick";

        static readonly Dictionary<Ailment, string> toyNames = new()
        {
            [Ailment.Bell] = "bell",
            [Ailment.SqueakyBall] = "squeaky_toy",
            [Ailment.AlarmClock] = "alarm_clock",
            [Ailment.Trumpet] = "trumpet",
            [Ailment.Frog] = "frog",
            [Ailment.Phone] = "mobile_phone",
            [Ailment.Whistle] = "whistle",
            [Ailment.Radio] = "radio",
            [Ailment.Mouse] = "mouse",
            [Ailment.Keys] = "car_alarm",
        };

        /// <summary>Names of the swallowed toys, as used in sound names.</summary>
        public static IEnumerable<string> Toys => toyNames.Values;

        /// <summary>Returns the name of the sound for a swallowed toy, or of the healthy heartbeat for <c>None</c>.</summary>
        /// <param name="isXray">True for the sound when the X-ray lens finds the toy, false for the patient's heartbeat.</param>
        public static string GetHeartSound(Ailment ailment, bool isXray) => ailment switch
        {
            Ailment.None => HeartBeatHealthy,
            Ailment.Lolly => HeartBeatLollyScan,
            _ => $"heartbeat_{toyNames[ailment]}_{(isXray ? "reveal" : "beat")}",
        };
    }
}

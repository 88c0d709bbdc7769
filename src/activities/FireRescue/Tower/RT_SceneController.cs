namespace Mobbi.FireRescue;

/// <summary>
/// Rescue training controller. Each tap sends the rescuer to the next checkpoint on the training tower, past a fire and on to a volunteer.
/// Both then take the slide down. Each level has a different tower, and a new firefighter takes over after the third level.
/// </summary>
sealed class RT_SceneController : AbstractSceneController<RT_SceneController>
{
    // Height of the platform beside the slide, where the volunteer waits, in units.
    const float VolunteerGround = 2.55f;

    // Maximum distance to either side by which the player can drag the volunteer, in units.
    const float VolunteerReach = .5f;

    const float HelpDelay = 1.4f;
    const float GreetDelay = 1;
    const float NextLevelDelay = 1;

    // Index of the last level before another rescuer takes over.
    const int LastLevelOfRescuer = 2;

    // Duration for the arrow above the volunteer to grow when it appears, and to shrink before it disappears, in seconds.
    const float GoalGrowSeconds = .3f;

    public List<RT_Rescuer> rescuers = [];
    public List<RT_Tottle> volunteers = [];

    /// <summary>Attach point beside the training yard, where rescuers enter and leave.</summary>
    public AttachPoint startPoint = null!;

    /// <summary>Attach point high above the tower, from which the volunteer drops onto the platform.</summary>
    public AttachPoint volunteerPoint = null!;

    /// <summary>All rescue training levels. Only one is active at a time.</summary>
    public List<RT_Level> levels = [];

    public int levelIndex;
    public FireRescueSlide slide = null!;

    /// <summary>Waypoints for the volunteer's walk back from the slide. The first one is skipped.</summary>
    public List<AttachPoint> slideStepsVolunteer = [];

    /// <summary>Waypoints for the rescuer's walk back from the slide. Only the last one is used.</summary>
    public List<AttachPoint> slideStepsRescuer = [];

    public CollectableObject stars = null!;
    public CelebrationConfetti confetti = null!;

    /// <summary>Animator of the arrow above the volunteer waiting to be rescued.</summary>
    public Animator goal = null!;

    readonly RescuerInput rescuerInput;
    readonly SlideDescent slideDescent;
    RT_Rescuer rescuer = null!;
    RT_Tottle volunteer = null!;
    int rescuerIndex;
    bool levelDone;

    public RT_SceneController()
    {
        rescuerInput = new(this);
        slideDescent = new(this);
    }

    public event Action<RT_Rescuer>? OnNewRescuer;

    /// <summary>Raised when the rescued volunteer reaches the bottom of the slide.</summary>
    public event Action? OnRescued;

    public RT_Level Level => levels[levelIndex];

    public RT_Rescuer Rescuer => rescuer;

    public RT_Tottle Volunteer => volunteer;

    /// <summary>The current rescuer's route through the current level.</summary>
    public RescuerRoute Route { get; private set; } = null!;

    /// <summary>
    /// Whether the player can send the rescuer to the next checkpoint. False while he is extinguishing the fire, sliding or walking back.
    /// </summary>
    public bool IsRescuerReady => !levelDone && rescuer.IsTouchable;

    SubSceneCamera SceneCamera => SubSceneSession.FindFor(this).Camera;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        confetti.HandleOnTransitionComplete();
        InviteToPlay();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        Sound.RaiseEvent(AudioId.DouseStop, Transform);
        Level.fire.StopCoroutines();
        TurnOffExtinguisher();
        rescuer.StopTask();
        volunteer.StopTask();
        volunteer.IsTouchable = true;
        rescuer.IsTouchable = true;
        volunteer.OnTap -= rescuerInput.HandleTapVolunteer;
        foreach (var figure in rescuers) rescuerInput.Unsubscribe(figure);
        stars.HandleTransitionAway();
    }

    /// <summary>Prompts an idle player: the volunteer or the rescuer waves, and a random hydrant emits bubbles.</summary>
    public override void HandleTimeOut()
    {
        if (GameRandom.NextValue < .5f) volunteer.WaveAtCamera();
        else rescuer.WaveAtCamera();
        GameRandom.Pick(Level.hydrants).Bubble();
    }

    public void TurnOnExtinguisher()
    {
        rescuer.TurnOnExtinguisher();
        Sound.RaiseEvent(AudioId.ExtinguishStart, Transform);
    }

    public void TurnOffExtinguisher()
    {
        rescuer.TurnOffExtinguisher();
        Sound.RaiseEvent(AudioId.ExtinguishStop, Transform);
    }

    /// <summary>Completes the level when the rescuer reaches the volunteer, and sends both down the slide.</summary>
    public void FinishLevel()
    {
        int finishedLevel = levelIndex;
        levelDone = true;
        volunteer.IsTouchable = false;
        rescuer.IsTouchable = false;
        rescuer.SetGroundLevel(0);
        Sound.RaiseEvent(AudioId.GeneralSuccess, Transform);
        Sound.RaiseEvent(AudioId.StarPing, Transform);
        Routines.Add(RunCoroutine(SlideDown(finishedLevel)));
    }

    protected override void Prepare()
    {
        foreach (var figure in rescuers)
        {
            figure.RemoveFromScene();
            rescuerInput.Subscribe(figure);
        }
        foreach (var figure in volunteers) figure.RemoveFromScene();
        rescuerIndex = GameRandom.Range(0, rescuers.Count);
        InitNewRescuer(rescuers[rescuerIndex]);
        InitNewVolunteer(GameRandom.Pick(volunteers));
        foreach (var level in levels) level.Object.IsActive = false;
        goal.Object.IsActive = false;
        SetLevel(levelIndex);
        SceneCamera.Pose = Level.view;
        levelDone = false;
        stars.HandleTransitionIn();
    }

    void InitNewRescuer(RT_Rescuer newRescuer)
    {
        rescuer = newRescuer;
        Route = new(rescuer, Level);
        rescuer.Object.IsActive = true;
        rescuer.TrySetState(new IdleState());
        rescuer.AttachToPoint(startPoint);
        rescuer.SetGroundLevel(rescuer.Transform.Position.Y);
        rescuer.IsTouchable = true;
        rescuer.DropExtinguisher();
        TurnOffExtinguisher();
        OnNewRescuer?.Invoke(rescuer);
    }

    void InitNewVolunteer(RT_Tottle newVolunteer)
    {
        volunteer = newVolunteer;
        volunteer.Object.IsActive = true;
        volunteer.TrySetState(new IdleState());
        volunteer.AttachToPoint(volunteerPoint);
        volunteer.IsTouchable = true;
        volunteer.OnTap += rescuerInput.HandleTapVolunteer;
    }

    void SetLevel(int newLevel)
    {
        foreach (var ladder in Level.ladders) ladder.OnHandleTouch -= rescuerInput.HandleTapLadder;
        Level.Object.IsActive = false;
        levelIndex = newLevel;
        Level.Object.IsActive = true;
        foreach (var ladder in Level.ladders) ladder.OnHandleTouch += rescuerInput.HandleTapLadder;
        SceneCamera.MoveTo(Level.view);
        Level.fire.Init();
        Route = new(rescuer, Level);
        Route.Begin();
        foreach (var point in Level.pizzaPoints)
        {
            point.SetReceivingPoint(volunteer.PizzaPoint!);
            point.SpawnPizza();
        }
    }

    /// <summary>
    /// Introduces a level: the rescuer runs to the first checkpoint, and the volunteer drops onto the platform and calls for help.
    /// </summary>
    void InviteToPlay()
    {
        volunteer.PlaceOn(volunteerPoint.Transform.Position with { Y = VolunteerGround }, VolunteerReach);
        rescuer.Detach();
        var run = rescuer.StartTask(task => RunToStart(task, Level.start));
        Routines.Add(RunCoroutine(CallForHelp(run)));
    }

    IEnumerator<Wait> RunToStart(FigureTask task, AttachPoint start)
    {
        yield return task.SeekAttachPoint(start, RescuerRoute.StoppingDistance, doRun: true);
    }

    IEnumerator<Wait> CallForHelp(FigureTask run)
    {
        // Also waits for the volunteer, who may still be on the way back from the slide. The rescuer's run also ends if the player drags
        // him.
        yield return Wait.Until(() => !run.IsRunning && volunteerPoint.IsOccupiedBy(volunteer) && volunteer.IsIdle);
        volunteer.Detach();
        volunteer.TrySetState(new FallingState(MobbiTottle.FacingCamera));
        yield return Wait.Seconds(HelpDelay);
        yield return Wait.Until(() => volunteer.IsIdle);
        volunteer.WaveAtCamera();
        ShowGoal();
        yield return Wait.Seconds(GreetDelay);
        if (rescuer.IsIdle) rescuer.WaveAtCamera();
    }

    void ShowGoal()
    {
        goal.Object.IsActive = true;
        goal.Transform.LocalScale = default;
        goal.Transform.ScaleTo(1, GoalGrowSeconds).WithEase(Ease.OutBack);
        goal.SetTrigger("DoSignal");
        Sound.RaiseEvent(AudioId.StarAppear, Transform);
    }

    void HideGoal() =>
        goal.Transform.ScaleTo(0, GoalGrowSeconds).WithEase(Ease.InBack).WhenDone(() => goal.Object.IsActive = false);

    IEnumerator<Wait> SlideDown(int finishedLevel)
    {
        bool isLastLevelOfRescuer = finishedLevel == LastLevelOfRescuer;
        yield return Wait.For(slideDescent.Run(HandleRescued, isLastLevelOfRescuer));
        if (isLastLevelOfRescuer) ChangeRescuer();
        levelDone = false;
        rescuer.IsTouchable = true;
        InviteToPlay();
    }

    void HandleRescued()
    {
        Celebrate();
        StartNextLevelSoon();
    }

    void Celebrate()
    {
        Sound.RaiseEvent(AudioId.KidsCheer, Transform);
        Sound.RaiseEvent(AudioId.StarAppear, Transform);
        Sound.RaiseEvent(AudioId.StarSequence, Transform);
        HideGoal();
        stars.RevealCollectableObject();
        OnRescued?.Invoke();
    }

    void StartNextLevelSoon() => Routines.Add(After(NextLevelDelay, () =>
    {
        confetti.RevealConfetti();
        SetLevel((levelIndex + 1) % levels.Count);
    }));

    void ChangeRescuer()
    {
        rescuer.RemoveFromScene();
        rescuerIndex = (rescuerIndex + 1) % rescuers.Count;
        InitNewRescuer(rescuers[rescuerIndex]);
        Route.Begin();
    }

    public static class AudioId
    {
        public const string ItemTransition = "item_transition";
        public const string GeneralSuccess = "general_success";
        public const string KidsCheer = "kids_cheer";
        public const string StarAppear = "star_appear";
        public const string StarPing = "star_ping";
        public const string StarSequence = "rescue_training_final_star_sequence";
        public const string ExtinguishStart = "fire_extinguisher_loop_start";
        public const string ExtinguishStop = "fire_extinguisher_loop_stop";
        public const string DouseStart = "water_quenching_fire_start";
        public const string DouseStop = "water_quenching_fire_stop";
    }
}

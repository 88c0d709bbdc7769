namespace Mobbi.FireRescue;

/// <summary>
/// Hose puzzle controller. Once the hose reaches an outlet, water sprays from it onto a target. Hitting the fire, flower or flag completes
/// the level. Each level adds one obstacle.
/// </summary>
sealed class WhoseHoseSceneController : AbstractSceneController<WhoseHoseSceneController>
{
    const float SquirtSeconds = 5;
    const float FiremanSquirtSeconds = 1;
    const float PauseSeconds = 1;
    const float MaxReactionDelay = .25f;
    const float HintDelay = 2;

    const float JumpSeconds = .5f;
    const float JumpHeight = 1.5f;

    public WhoseHoseSystem game = null!;
    public HoseHead head = null!;
    public SoundSource audioSource = null!;
    public SoundClip brickClickClip = null!;
    public SoundClip brickUnclickClip = null!;

    public WhoseHoseFireman fireman = null!;
    public Transform firemanStandPoint = null!;
    public KeyframeCurve jumpCurve = Utils.JumpCurve;
    public List<ParticleSystem> celebrationParticles = [];

    public WhoseHoseWaterSpout spoutTop = null!;
    public WhoseHoseWaterSpout spoutMiddle = null!;
    public WhoseHoseWaterSpout spoutBottom = null!;
    public WhoseHoseWaterSpout spoutFireman = null!;

    public WhoseHoseFire fire = null!;
    public WhoseHoseFlower flower = null!;
    public WhoseHoseFlag flag = null!;
    public WhoseHoseFireman maleVolunteer = null!;
    public WhoseHoseFireman femaleVolunteer = null!;
    public WhoseHoseFireman pugVolunteer = null!;

    /// <summary>Target positions, one per balcony.</summary>
    public Transform[] targetPositions = [];

    BalconyTargets targets = null!;
    WhoseHoseFireman[] allTottles = [];
    WhoseHoseFireman[] allVolunteers = [];
    IWhoseHoseWinningTarget[] allWinningTargets = [];
    int currentLevel;

    static WhoseHoseSceneController() => World.Ended += static () => HasOnboarded = false;

    /// <summary>
    /// Whether the player has completed a level of the hose puzzle since launching the app. If so, the demonstration is skipped.
    /// </summary>
    public static bool HasOnboarded { get; private set; }

    WhoseHoseWaterSpout[] Spouts => [spoutTop, spoutMiddle, spoutBottom, spoutFireman];

    public void PlayBrickClick() => audioSource.PlayOneShot(brickClickClip);

    public void PlayBrickUnclick() => audioSource.PlayOneShot(brickUnclickClip);

    /// <summary>Disables touch input on the fireman until he is in place beside the board.</summary>
    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        fireman.IsTouchable = false;
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        Routines.Add(RunCoroutine(WelcomePlayer()));
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        game.OnComplete -= HandleGameComplete;
        Sound.RaiseEvent(AudioId.WaterOnFireEnd, Transform);
        game.StopExtendingHose();
        fireman.IsTouchable = true;
        foreach (var spout in Spouts)
        {
            spout.OnStreamHit -= HandleHitByWater;
            spout.StopSquirtingImmediately();
        }
    }

    /// <summary>
    /// Prompts an idle player: a random figure waves, the nozzle wriggles, and the bricks where the hose can continue sparkle.
    /// </summary>
    public override void HandleTimeOut()
    {
        allTottles.Shuffle();
        Array.Find(allTottles, static figure => figure.Object.IsActive)?.WaveAtCamera();
        head.AnimateWriggle();
        game.Signal();
    }

    /// <summary>Sets up the current level of the hose puzzle, with new targets and an empty board.</summary>
    /// <param name="waitForGameEnd">If true, has no effect while a level is in progress.</param>
    public void SetupNewGame(bool setInteractive, bool waitForGameEnd)
    {
        if (waitForGameEnd && !game.IsComplete) return;
        ResetTimeout();
        foreach (var target in allWinningTargets) target.Init();
        game.StartNewLevel(currentLevel, setInteractive);
        SetUpTargetsForLevel(currentLevel);
    }

    /// <summary>
    /// Clears the hose from the board so that the player can retry the level. Has no effect until the hose has reached an outlet.
    /// </summary>
    public void ClearGame()
    {
        if (!game.IsComplete) return;
        ResetTimeout();
        game.Clear(setInteractive: true);
    }

    protected override void Prepare()
    {
        game.SetInteractive(false);
        SetupNewGame(setInteractive: false, waitForGameEnd: false);
        game.OnComplete += HandleGameComplete;
        fireman.ResetToIdle();
        foreach (var spout in Spouts) spout.OnStreamHit += HandleHitByWater;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        allVolunteers = [maleVolunteer, femaleVolunteer, pugVolunteer];
        allTottles = [fireman, .. allVolunteers];
        allWinningTargets = [fire, flower, flag];
        targets = new(allWinningTargets, allVolunteers, targetPositions);
    }

    protected override void OnStarted()
    {
        currentLevel = HasOnboarded ? 1 : 0;
        base.OnStarted();
    }

    IEnumerator<Wait> WelcomePlayer()
    {
        if (fireman.groundLevel < firemanStandPoint.Position.Y)
        {
            fireman.JumpTo(firemanStandPoint, JumpSeconds, jumpCurve, JumpHeight,
                () => fireman.SetGroundLevel(firemanStandPoint.Position.Y));
            yield return Wait.Until(() => fireman.IsIdle);
        }
        if (Camera.Main is { Transform: var viewer }) fireman.TurnTo(viewer);
        yield return Wait.Until(() => fireman.IsIdle);
        fireman.WaveAtCamera();
        fireman.IsTouchable = true;
        yield return Wait.Seconds(HintDelay);
        game.Signal();
        if (!HasOnboarded) game.OnBoard();
        game.SetInteractive(true);
    }

    void SetUpTargetsForLevel(int level)
    {
        targets.PlaceForLevel(level);
        if (level < 1) fire.ShowHighlight();
        PlayAudio(AudioId.ItemAppear);
    }

    void HandleGameComplete(WhoseHoseBrick lastBrick)
    {
        game.SetInteractive(false);
        game.StopSignalling();
        ResetTimeout();
        PlayAudio(AudioId.HoseSplash);
        var (target, spout) = GetTargetAndSpoutFromFinalBrick(lastBrick);
        var sprayedFigure = target?.Get<WhoseHoseFireman>();
        bool hasWon = target is not null && sprayedFigure is null;
        if (target is not null) MakeFiguresReact(sprayedFigure, hasWon);

        float duration = sprayedFigure == fireman ? FiremanSquirtSeconds : SquirtSeconds;
        spout.SquirtFor(duration);
        Routines.Add(game.RunCoroutine(game.AnimatePumping(duration)));
        if (hasWon) CompleteLevel(nextLevelDelay: duration + PauseSeconds);
        else AfterIfActive(duration + PauseSeconds, ClearGame);
    }

    void CompleteLevel(float nextLevelDelay)
    {
        Celebrate();
        HasOnboarded = true;
        currentLevel++;
        AfterIfActive(nextLevelDelay - BalconyTargets.ShrinkSeconds, targets.Shrink);
        AfterIfActive(nextLevelDelay, () => SetupNewGame(setInteractive: true, waitForGameEnd: true));
    }

    // Makes the figures react to the water. The figure that is hit by the water has a different reaction.
    void MakeFiguresReact(WhoseHoseFireman? sprayedFigure, bool hasWon)
    {
        if (hasWon) fireman.Celebrate();
        else if (sprayedFigure is { isVolunteer: true }) fireman.Laugh();
        foreach (var volunteer in allVolunteers)
        {
            if (volunteer == sprayedFigure || !volunteer.Object.IsActive) continue;
            AfterIfActive(GameRandom.Range(0, MaxReactionDelay), () =>
            {
                if (hasWon) volunteer.Celebrate();
                else volunteer.Laugh();
            });
        }
    }

    void Celebrate()
    {
        PlayAudio(AudioId.KidsCheer);
        PlayAudio(AudioId.FireworksLong);
        foreach (var particles in celebrationParticles) particles.Play();
        game.WakeAllAnimals(SquirtSeconds);
    }

    (SceneObject? Target, WhoseHoseWaterSpout Spout) GetTargetAndSpoutFromFinalBrick(WhoseHoseBrick finalBrick)
    {
        switch (finalBrick.endPosition)
        {
            case WhoseHoseBrick.Position.Top: return (targets.FindOn(finalBrick.endPosition), spoutTop);
            case WhoseHoseBrick.Position.Middle: return (targets.FindOn(finalBrick.endPosition), spoutMiddle);
            case WhoseHoseBrick.Position.Bottom: return (targets.FindOn(finalBrick.endPosition), spoutBottom);
            case WhoseHoseBrick.Position.Self: return (fireman.Object, spoutFireman);
            default:
                Log.Warning("[WhoseHoseSceneController:HandleGameComplete] Couldn't find target - using the fireman. "
                    + $"Exception (Target not found for final brick position ({finalBrick.endPosition}))");
                return (fireman.Object, spoutFireman);
        }
    }

    static void HandleHitByWater(Transform hit) => hit.Object.GetInParents<IHitByWaterHandler>()?.HandleHitByWater();

    void AfterIfActive(float seconds, Action action) => Routines.Add(After(seconds, action));

    public static class AudioId
    {
        public const string HoseSplash = "hose_sprays_volunteer";
        public const string DragLoopEnd = "hose_drag_ui_loop_stop";
        public const string DragLoopBegin = "hose_drag_ui_loop_start";
        public const string WaterOnFireStart = "water_quenching_fire_start";
        public const string WaterOnFireEnd = "water_quenching_fire_stop";
        public const string ItemAppear = "item_appear";
        public const string KidsCheer = "kids_cheer";
        public const string FireworksLong = "fireworks_long";
    }
}

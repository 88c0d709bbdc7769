using Mobbi.Tottle.States;

namespace Mobbi.FireRescue;

/// <summary>
/// Runs the hose puzzle: whatever outlet the child has led the hose to squirts, and whoever stands there gets wet. Fire, flower and flag
/// win the level, and the next one has one more thing in the way.
/// </summary>
sealed class WhoseHoseSceneController : AbstractSceneController<WhoseHoseSceneController>
{
    // Seconds.
    const float Squirt = 5;
    const float FiremanSquirt = 1;
    const float Pause = 1;
    const float MaxDelay = .25f;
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
    public KeyCurve jumpCurve = Utils.JumpCurve;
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

    /// <summary>One at each height.</summary>
    public Transform[] targetPositions = [];

    SceneObject[] allTargets = [];
    WhoseHoseFireman[] allTottles = [];
    WhoseHoseFireman[] allVolunteers = [];
    IWhoseHoseWinningTarget[] allWinningTargets = [];
    List<WhoseHoseFireman> remainingVolunteers = [];
    List<IWhoseHoseWinningTarget> remainingTargets = [];
    int currentLevel;

    static WhoseHoseSceneController() => World.Ended += static () => HasOnboarded = false;

    /// <summary>The child has won once since the program was started, and needs no demonstration.</summary>
    public static bool HasOnboarded { get; private set; }

    WhoseHoseWaterSpout[] Spouts => [spoutTop, spoutMiddle, spoutBottom, spoutFireman];

    /// <summary>Heard only while the child is here.</summary>
    public void PlayBrickClick() => audioSource.PlayOneShot(brickClickClip);

    public void PlayBrickUnclick() => audioSource.PlayOneShot(brickUnclickClip);

    /// <summary>Nobody holds the fireman up on his way to the board.</summary>
    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        fireman.IsTouchable = false;
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        Routines.Add(Run(Welcome()));
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        game.OnComplete -= HandleGameComplete;
        Sound.Fire(AudioId.WaterOnFireEnd, Transform);
        game.StopCreeping();
        fireman.IsTouchable = true;
        foreach (var spout in Spouts)
        {
            spout.OnStreamHit -= HandleHitByWater;
            spout.StopSquirtingImmediately();
        }
    }

    /// <summary>Somebody waves, the hose wriggles, and the board shows where it can go on.</summary>
    public override void HandleTimeOut()
    {
        allTottles.Shuffle();
        Array.Find(allTottles, static figure => figure.Object.IsActive)?.WaveAt(null);
        head.Wriggle();
        game.Signal();
    }

    /// <param name="waitForGameEnd">Does nothing in the middle of a game.</param>
    public void SetupNewGame(bool setInteractive, bool waitForGameEnd)
    {
        if (waitForGameEnd && !game.IsComplete) return;
        ResetTimeout();
        foreach (var target in allWinningTargets) target.Init();
        game.StartNewLevel(currentLevel, setInteractive);
        SetUpTargetsForLevel(currentLevel);
    }

    /// <summary>Takes up the hose for another try.</summary>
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
        fireman.Rest();
        foreach (var spout in Spouts) spout.OnStreamHit += HandleHitByWater;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        allVolunteers = [maleVolunteer, femaleVolunteer, pugVolunteer];
        allTottles = [fireman, .. allVolunteers];
        allWinningTargets = [fire, flower, flag];
        allTargets = [.. allWinningTargets.Select(static target => target.gameObject),
            .. allVolunteers.Select(static figure => figure.Object)];
    }

    protected override void OnStarted()
    {
        currentLevel = HasOnboarded ? 1 : 0;
        base.OnStarted();
    }

    static T Draw<T>(List<T> from)
    {
        var drawn = Chance.Pick(from);
        from.Remove(drawn);
        return drawn;
    }

    static void Place(SceneObject target, Transform anchor)
    {
        target.Transform.Position = anchor.Position;
        target.Get<WhoseHoseFireman>()?.SetGroundLevel(anchor.Position.Y);
    }

    IEnumerator<Wait> Welcome()
    {
        if (fireman.groundLevel < firemanStandPoint.Position.Y)
        {
            fireman.JumpTo(firemanStandPoint, JumpSeconds, jumpCurve, JumpHeight,
                () => fireman.SetGroundLevel(firemanStandPoint.Position.Y));
            yield return Wait.Until(() => fireman.IsIdle);
        }
        if (Camera.Main is { Transform: var viewer }) fireman.TurnTo(viewer);
        yield return Wait.Until(() => fireman.IsIdle);
        fireman.WaveAt(null);
        fireman.IsTouchable = true;
        yield return Wait.Seconds(HintDelay);
        game.Signal();
        if (!HasOnboarded) game.OnBoard();
        game.SetInteractive(true);
    }

    void SetUpTargetsForLevel(int level)
    {
        foreach (var target in allTargets) target.IsActive = false;
        remainingVolunteers = [.. allVolunteers];
        remainingTargets = [.. allWinningTargets];
        targetPositions.Shuffle();
        var first = GetRandomVolunteer();
        var second = GetRandomVolunteer();
        var goal = level >= 2 ? GetRandomWinningTarget() : fire;
        Show(goal.gameObject, 0, true);
        Show(first.Object, 1, level >= 1);
        Show(second.Object, 2, level >= 2);
        if (level < 1) fire.ShowHighlight();
        PlayAudio(AudioId.ItemAppear);

        void Show(SceneObject target, int place, bool isActive)
        {
            Place(target, targetPositions[place]);
            target.IsActive = isActive;
        }
    }

    WhoseHoseFireman GetRandomVolunteer() => Draw(remainingVolunteers);

    IWhoseHoseWinningTarget GetRandomWinningTarget() => Draw(remainingTargets);

    void HandleGameComplete(WhoseHoseBrick lastBrick)
    {
        game.SetInteractive(false);
        game.StopSignalling();
        ResetTimeout();
        PlayAudio(AudioId.HoseSplash);
        var aim = GetTargetAndSpoutFromFinalBrick(lastBrick);
        var wet = aim.Target?.Get<WhoseHoseFireman>();
        bool hasWon = aim.Target is not null && wet is null;
        float seconds = wet == fireman ? FiremanSquirt : Squirt;
        if (hasWon) fireman.Celebrate();
        else if (wet is { isVolunteer: true }) fireman.Laugh();
        if (aim.Target is not null)
            foreach (var volunteer in allVolunteers)
                // Whoever gets wet answers to the water.
                if (volunteer != wet && volunteer.Object.IsActive) React(volunteer, hasWon);
        aim.Spout.SquirtFor(seconds);
        Routines.Add(game.Run(game.Pump(seconds)));
        if (hasWon)
        {
            Celebrate();
            HasOnboarded = true;
            currentLevel++;
        }
        AfterIfActive(seconds + Pause, hasWon ? () => SetupNewGame(setInteractive: true, waitForGameEnd: true) : ClearGame);
    }

    void React(WhoseHoseFireman volunteer, bool hasWon) => AfterIfActive(Chance.Range(0, MaxDelay), () =>
    {
        if (hasWon) volunteer.Celebrate();
        else volunteer.Laugh();
    });

    void Celebrate()
    {
        PlayAudio(AudioId.KidsCheer);
        PlayAudio(AudioId.FireworksLong);
        foreach (var particles in celebrationParticles) particles.Play();
        game.WakeAll(Squirt);
    }

    (SceneObject? Target, WhoseHoseWaterSpout Spout) GetTargetAndSpoutFromFinalBrick(WhoseHoseBrick finalBrick)
    {
        switch (finalBrick.endPosition)
        {
            case WhoseHoseBrick.Position.Top: return (Find(4, float.PositiveInfinity), spoutTop);
            case WhoseHoseBrick.Position.Middle: return (Find(2, 3), spoutMiddle);
            case WhoseHoseBrick.Position.Bottom: return (Find(-.5f, 1), spoutBottom);
            case var other:
                if (other != WhoseHoseBrick.Position.Self)
                    Log.Warning("[WhoseHoseSceneController:HandleGameComplete] Couldn't find target - using the fireman. "
                        + $"Exception (Target not found for final brick position ({other}))");
                return (fireman.Object, spoutFireman);
        }

        SceneObject? Find(float above, float below) =>
            Array.Find(allTargets, target => target.IsActive && target.Transform.Position.Y > above && target.Transform.Position.Y < below);
    }

    static void HandleHitByWater(Transform hit) => hit.Object.GetAbove<IHitByWaterHandler>()?.HandleHitByWater();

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

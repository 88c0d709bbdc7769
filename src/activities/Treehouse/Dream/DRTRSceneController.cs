namespace Mobbi.Treehouse;

/// <summary>
/// Three children fall asleep beside their grandmother. A tap on one of them, or on the thought above them, leads into a dream: up a great
/// tree, to an umbrella that flies home. The next dream has the next tree.
/// </summary>
public sealed class DRTRSceneController : AbstractSceneController<DRTRSceneController>
{
    const float FlightTime = 2;

    /// <summary>One bed for each.</summary>
    public List<DRTR_Fig> kids = [];

    public List<AttachPoint> beds = [];
    public DRTR_Fig grandma = null!;
    public DRTRDreamCloud dreamCloud = null!;
    public TransitionWipe dreamTransition = null!;
    public DreamClimb climb = null!;

    /// <summary>Seconds until somebody dreams, and for each half of the curtain.⧉2</summary>
    public float cloudDelay = 3;
    public float dreamTransitionDuration = 2;

    public SceneObject bedroom = null!;
    public LightingZone stage = null!;
    public List<DRTR_Tree> trees = [];

    /// <summary>The light of the room and of each tree.</summary>
    public LightingPreset night = null!;

    public List<LightingPreset> dreams = [];

    /// <summary>Far trees, other ones in each dream.</summary>
    public DRTRTreeBuildSystem farTrees = null!;

    Coroutine? story;

    // Who dreams, or did last.
    DRTR_Fig kid = null!;

    /// <summary>The sleepers can be tapped.</summary>
    public bool playBedroom { get; private set; }

    /// <summary>The dreamer can be sent about.</summary>
    public bool playTreehouse { get; private set; }

    public DRTR_Tree Tree => trees[DreamProgress.Level];

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        Restart(ref story, Doze());
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        story?.Stop();
        playTreehouse = false;
        playBedroom = false;
        foreach (var loop in (ReadOnlySpan<string>)[SFX.th_ambience_predream_loop, SFX.th_ambience_dreamsequence_loop]) Sound.Stop(loop);
    }

    /// <summary>The sleepers call softly, and the dreamer waves.</summary>
    public override void HandleTimeOut()
    {
        if (playBedroom) dreamCloud.Transform.PunchScale(new(.12f), 1, vibrato: 3);
        else if (playTreehouse && !kid.IsBusy) kid.WaveAt(null);
        else return;
        Sound.PlayIfIdle(SFX.default_prompt);
    }

    /// <summary>Whoever was left in a dream wakes up in bed.</summary>
    protected override void Prepare()
    {
        LeaveTree();
        dreamTransition.Hide();
        ShowBedroom();
        PutKidsToSleep();
    }

    protected override void OnStarted()
    {
        foreach (var child in kids)
        {
            child.OnTap += _ => HandleFigTap(child);
            child.OnDragBegin += (_, _) =>
            {
                CancelTimeout();
                if (playTreehouse) climb.HandleFigDragBegin();
            };
            child.OnDragEnd += (_, _) =>
            {
                ResetTimeout();
                // The drag itself comes to its end first.
                if (playTreehouse) NextFrame(() =>
                {
                    if (playTreehouse && !child.IsDragging) climb.HandleFigDragEnd();
                });
            };
            child.OnPropHeld += (_, prop, _) => HandleFigPropHeld(prop);
        }
        dreamCloud.OnTap += _ =>
        {
            if (playBedroom) GoToTreehouse(null);
        };
        foreach (var tree in trees) SubscribeTo(tree);
        base.OnStarted();
    }

    void SubscribeTo(DRTR_Tree tree)
    {
        // The last door opens however it is touched.
        Touched(tree.umbrellaDoor, static _ => true, () =>
        {
            if (tree.umbrellaDoor.IsOpen || climb.Floor != tree.Top) return;
            Sound.PlayIfIdle(SFX.th_door_teleportation, tree.umbrella.Transform);
            Sound.PlayIfIdle(SFX.default_mobbi_door_open, tree.umbrella.Transform);
            tree.BringOutTheUmbrella(() => Sound.PlayIfIdle(SFX.th_umbrella_magic_sparkles, tree.umbrella.Transform));
        });
        Tapped(tree.umbrellaDoor, () =>
        {
            if (climb.Floor != tree.Top) DreamClimb.Knock(tree.umbrellaDoor);
        });
        tree.umbrella.OnTap += _ => HandleUmbrellaTap(tree);
        foreach (var floor in tree.treeBlocks)
        {
            foreach (var portal in floor.portals) Tapped(portal.window, () => climb.HandleWindowTap(portal));
            foreach (var ladder in floor.ladders)
                ladder.OnHandleTouch += it =>
                {
                    ResetTimeout();
                    climb.HandleLadderTouch(it);
                };
            foreach (var winch in floor.winches)
            {
                winch.IsDraggable = false;
                winch.OnTap += _ => climb.HandleWinchTap(winch);
            }
            if (floor.purpleWindow is { } window) Tapped(window, () => climb.HandlePurpleWindowTap(floor));
        }
    }

    void Tapped(Flap flap, Action onComplete) => Touched(flap, static type => type == MobbiTouchInputType.Tap, onComplete);

    void Touched(Flap flap, Predicate<MobbiTouchInputType> counts, Action onComplete) =>
        flap.Require<MobbiTouchInput>().OnPlainTouch += (_, _, type) =>
        {
            if (!playTreehouse || !counts(type)) return;
            ResetTimeout();
            onComplete();
        };

    void ShowBedroom()
    {
        stage.Lighting = night;
        SubSceneSession.Of(this).Camera.Pose = SubSceneSession.Of(this).Camera.DefaultPose;
        bedroom.IsActive = true;
        foreach (var tree in trees) tree.Object.IsActive = false;
        farTrees.Object.IsActive = false;
        foreach (var child in kids) child.Object.IsActive = true;
        grandma.Object.IsActive = true;
        dreamCloud.Stop();
    }

    /// <summary>Whoever is not asleep yet.</summary>
    void PutKidsToSleep()
    {
        for (int i = 0; i < kids.Count; i++)
        {
            var child = kids[i];
            var bed = beds[i];
            child.SetDraggable(false);
            child.AttachToPoint(bed);
            After(Chance.Range(1, 2f), () =>
            {
                if (child.AttachPoint == bed && child.IsIdle) child.TrySetState(new FallingAsleepState(new DeepSleepState()));
            });
        }
    }

    IEnumerator<Wait> Doze()
    {
        Sound.PlayIfIdle(SFX.th_ambience_predream_loop);
        yield return Wait.Seconds(cloudDelay);
        Sound.PlayIfIdle(SFX.default_rainbow_01);
        dreamCloud.Play();
        playBedroom = true;
    }

    void HandleFigTap(DRTR_Fig figure)
    {
        ResetTimeout();
        figure.IsTapHandled = true;
        if (playBedroom) GoToTreehouse(figure);
        else if (playTreehouse) climb.MoveToNextSpot();
    }

    void GoToTreehouse(DRTR_Fig? selected)
    {
        playBedroom = false;
        Restart(ref story, FallIntoDream(selected ?? Chance.Pick(kids)));
    }

    IEnumerator<Wait> FallIntoDream(DRTR_Fig dreamer)
    {
        Sound.PlayIfIdle(SFX.th_dream_transition_in);
        yield return Wait.For(dreamTransition.CloseRoutine(dreamTransitionDuration));
        kid = dreamer;
        kid.Rest();
        kid.SetDraggable();
        foreach (var child in kids) child.Object.IsActive = child == kid;
        bedroom.IsActive = false;
        grandma.Object.IsActive = false;
        dreamCloud.Stop();
        stage.Lighting = dreams[DreamProgress.Level];
        farTrees.Object.IsActive = true;
        Tree.Object.IsActive = true;
        farTrees.GenerateTree();
        Tree.umbrella.ClearAttachPoints();
        Tree.umbrella.AddAttachPoint(kid.FoodHoldPoint);
        climb.Begin(kid, Tree);
        Sound.Stop(SFX.th_ambience_predream_loop);
        Sound.PlayIfIdle(SFX.th_ambience_dreamsequence_loop);
        playTreehouse = true;
        Sound.PlayIfIdle(SFX.th_dream_transition_out);
        yield return Wait.For(dreamTransition.OpenRoutine(dreamTransitionDuration));
    }

    void HandleUmbrellaTap(DRTR_Tree tree)
    {
        if (!playTreehouse || !tree.IsUmbrellaOut || kid.IsDragging) return;
        Sound.PlayIfIdle(SFX.default_jump, tree.umbrella.Transform);
        kid.StopTask();
        kid.TrySetState(new IdleState());
        tree.GiveUmbrella(kid.FoodHoldPoint);
    }

    void HandleFigPropHeld(IAttachable prop)
    {
        if (!playTreehouse || prop != Tree.umbrella) return;
        playTreehouse = false;
        Restart(ref story, FlyHome());
    }

    IEnumerator<Wait> FlyHome()
    {
        Tree.umbrella.CancelDrag();
        Tree.umbrella.IsTouchable = false;
        Sound.PlayIfIdle(SFX.th_umbrella_flyup, kid.Transform);
        kid.StopTask();
        kid.Detach();
        kid.TrySetState(new FlyingState());
        yield return Wait.For(kid.Transform.MoveTo(Tree.umbrellaDestination.Position, FlightTime).Eased(Ease.InSine));
        Sound.PlayIfIdle(SFX.th_dream_transition_in);
        yield return Wait.For(dreamTransition.CloseRoutine(dreamTransitionDuration));
        LeaveTree();
        DreamProgress.Level = Math.Min(DreamProgress.Level + 1, trees.Count - 1);
        ShowBedroom();
        PutKidsToSleep();
        Sound.Stop(SFX.th_ambience_dreamsequence_loop);
        Sound.PlayIfIdle(SFX.th_dream_transition_out);
        yield return Wait.For(dreamTransition.OpenRoutine(dreamTransitionDuration));
        yield return Wait.For(Doze());
    }

    void LeaveTree()
    {
        playTreehouse = false;
        climb.End();
        Tree.PutUmbrellaAway();
    }
}

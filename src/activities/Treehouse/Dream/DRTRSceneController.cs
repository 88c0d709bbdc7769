namespace Mobbi.Treehouse;

/// <summary>
/// Bedroom sub-scene controller, which also runs the dreams. Three kids sleep next to their grandmother. When the player taps a kid or the
/// thought bubble, a kid dreams of climbing a great tree and flying home with an umbrella. Each dream has a different tree.
/// </summary>
public sealed class DRTRSceneController : AbstractSceneController<DRTRSceneController>
{
    const float FlightTime = 2;

    /// <summary>Sleeping kids. Each kid sleeps in the bed with the same index in <see cref="beds"/>.</summary>
    public List<DRTR_Fig> kids = [];

    public List<AttachPoint> beds = [];
    public DRTR_Fig grandma = null!;
    public DRTRDreamCloud dreamCloud = null!;
    public TransitionWipe dreamTransition = null!;
    public DreamClimb climb = null!;

    /// <summary>Delay before the thought bubble appears above the sleeping kids, in seconds.</summary>
    public float cloudDelay = 3;

    /// <summary>Time that the curtain takes to close or open between the bedroom and a dream, in seconds.</summary>
    public float dreamTransitionDuration = 2;

    public SceneObject bedroom = null!;
    public LightingZone lightingZone = null!;
    public List<DRTR_Tree> trees = [];

    /// <summary>Lighting preset of the bedroom.</summary>
    public LightingPreset nightLighting = null!;

    /// <summary>Lighting presets of the dreams, indexed by <see cref="DreamProgress.Level"/>.</summary>
    public List<LightingPreset> dreamLightings = [];

    /// <summary>Generates the background trees of a dream, with a new random layout each time.</summary>
    public DRTRTreeBuildSystem farTrees = null!;

    readonly BedroomStage bedroomStage;
    Coroutine? story;

    // Child whose dream is playing or was the last to play.
    DRTR_Fig dreamer = null!;

    public DRTRSceneController() => bedroomStage = new(this);

    /// <summary>Whether the player is in the bedroom and can tap the sleeping kids.</summary>
    public bool playBedroom { get; private set; }

    /// <summary>Whether the player is in a dream and can control the dreaming kid.</summary>
    public bool playTreehouse { get; private set; }

    public DRTR_Tree Tree => trees[DreamProgress.Level];

    protected override void OnStarted()
    {
        foreach (var child in kids) SubscribeTo(child);
        dreamCloud.OnTap += _ =>
        {
            if (playBedroom) GoToTreehouse(null);
        };
        foreach (var tree in trees)
        {
            new DreamTreeTouches(this, tree).Subscribe();
            tree.umbrella.OnTap += _ => HandleUmbrellaTap(tree);
        }
        base.OnStarted();
    }

    void SubscribeTo(DRTR_Fig child)
    {
        child.OnTap += _ => HandleFigTap(child);
        child.OnDragBegin += (_, _) => HandleFigDragBegin();
        child.OnDragEnd += (_, _) => HandleFigDragEnd(child);
        child.OnPropHeld += (_, prop, _) => HandleFigPropHeld(prop);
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
        Restart(ref story, StartDream(selected ?? GameRandom.Pick(kids)));
    }

    IEnumerator<Wait> StartDream(DRTR_Fig child) => ChangeBehindCurtain(() =>
    {
        PrepareDreamer(child);
        bedroomStage.HideExcept(dreamer);
        ShowTree();
        climb.StartClimb(dreamer, Tree);
        Sound.Stop(SFX.th_ambience_predream_loop);
        Sound.PlayIfIdle(SFX.th_ambience_dreamsequence_loop);
        playTreehouse = true;
    });

    /// <summary>Coroutine that closes the curtain, makes a change behind it, and opens it again.</summary>
    /// <param name="change">Changes the scene while the curtain is closed.</param>
    IEnumerator<Wait> ChangeBehindCurtain(Action change)
    {
        Sound.PlayIfIdle(SFX.th_dream_transition_in);
        yield return Wait.For(dreamTransition.CloseRoutine(dreamTransitionDuration));
        change();
        Sound.PlayIfIdle(SFX.th_dream_transition_out);
        yield return Wait.For(dreamTransition.OpenRoutine(dreamTransitionDuration));
    }

    void PrepareDreamer(DRTR_Fig child)
    {
        dreamer = child;
        dreamer.ResetToIdle();
        dreamer.SetDraggable();
    }

    void ShowTree()
    {
        lightingZone.Lighting = dreamLightings[DreamProgress.Level];
        farTrees.Object.IsActive = true;
        Tree.Object.IsActive = true;
        farTrees.GenerateTree();
        Tree.umbrella.ClearAttachPoints();
        Tree.umbrella.AddAttachPoint(dreamer.FoodHoldPoint);
    }

    void HandleFigDragBegin()
    {
        CancelTimeout();
        if (playTreehouse) climb.HandleFigDragBegin();
    }

    void HandleFigDragEnd(DRTR_Fig child)
    {
        ResetTimeout();
        if (!playTreehouse) return;
        // Waits a frame, because the drag of the child has to end first.
        NextFrame(() =>
        {
            if (playTreehouse && !child.IsDragging) climb.HandleFigDragEnd();
        });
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
        Sound.PlayIfIdle(SFX.th_umbrella_flyup, dreamer.Transform);
        dreamer.StopTask();
        dreamer.Detach();
        dreamer.TrySetState(new FlyingState());
        yield return Wait.For(dreamer.Transform.MoveTo(Tree.umbrellaDestination.Position, FlightTime).WithEase(Ease.InSine));
        yield return Wait.For(ChangeBehindCurtain(ReturnToBedroom));
        yield return Wait.For(PlayFallingAsleep());
    }

    void ReturnToBedroom()
    {
        LeaveTree();
        DreamProgress.Level = Math.Min(DreamProgress.Level + 1, trees.Count - 1);
        bedroomStage.Show();
        bedroomStage.PutKidsToBed();
        bedroomStage.LetKidsFallAsleep();
        Sound.Stop(SFX.th_ambience_dreamsequence_loop);
    }

    void LeaveTree()
    {
        playTreehouse = false;
        climb.EndClimb();
        Tree.PutUmbrellaAway();
    }

    IEnumerator<Wait> PlayFallingAsleep()
    {
        Sound.PlayIfIdle(SFX.th_ambience_predream_loop);
        yield return Wait.Seconds(cloudDelay);
        Sound.PlayIfIdle(SFX.default_rainbow_01);
        dreamCloud.Play();
        playBedroom = true;
    }

    void HandleUmbrellaTap(DRTR_Tree tree)
    {
        if (!playTreehouse || !tree.IsUmbrellaOut || dreamer.IsDragging) return;
        Sound.PlayIfIdle(SFX.default_jump, tree.umbrella.Transform);
        dreamer.StopTask();
        dreamer.TrySetState(new IdleState());
        tree.GiveUmbrella(dreamer.FoodHoldPoint);
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        bedroomStage.LetKidsFallAsleep();
        Restart(ref story, PlayFallingAsleep());
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        story?.Stop();
        playTreehouse = false;
        playBedroom = false;
        Sound.Stop(SFX.th_ambience_predream_loop);
        Sound.Stop(SFX.th_ambience_dreamsequence_loop);
    }

    public override void HandleTimeOut()
    {
        if (playBedroom) dreamCloud.Transform.PunchScale(new(.12f), seconds: 1, vibrato: 3);
        else if (playTreehouse && !dreamer.IsBusy) dreamer.WaveAtCamera();
        else return;
        Sound.PlayIfIdle(SFX.default_prompt);
    }

    // Resets the sub-scene. If the player left during a dream, ends this dream.
    protected override void Prepare()
    {
        LeaveTree();
        dreamTransition.Hide();
        bedroomStage.Show();
        bedroomStage.PutKidsToBed();
    }
}

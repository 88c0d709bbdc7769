namespace Mobbi.WinterHoliday;

/// <summary>
/// Kid who plays in the snow beside the snowman. One of the two kids shows the tutorial (<see cref="SnowmanTutorial"/>). Afterwards, a
/// tapped kid throws a snowball at the other one, who runs away after several hits.
/// </summary>
public sealed class SnowbuildingKid : HumanBrick
{
    // Times for which the child ignores taps after an animation has started, in seconds.
    const float WaveSeconds = 1.7f;
    const float ThrowSeconds = 1.4f;
    const float LaughSeconds = 1.5f;
    const float HitSeconds = 2.2f;
    const float LandingSeconds = 2.5f;

    /// <summary>Distance between the snowman and the kid after running back, in units.</summary>
    const float BuildingDistance = 3;

    /// <summary>Whether this is the kid who shows the tutorial.</summary>
    public bool IsIntroKid;

    /// <summary>Other kid beside the snowman, at whom this kid throws snowballs.</summary>
    public SnowbuildingKid secondaryKid = null!;

    public SoundClip throwClip = null!;
    public SoundClip gaspClip = null!;
    public SoundClip jumpClip = null!;
    public SoundClip impressedClip = null!;

    public Transform snowballHandLeft = null!;
    public Transform snowballHandRight = null!;

    /// <summary>Position of a brick in the kid's hands.</summary>
    public Transform holdingBlockPos = null!;

    /// <summary>Position on the snowman where the kid puts the tutorial brick.</summary>
    public Transform tutorialBlockPos = null!;

    /// <summary>Snowball prefab. Needs a <see cref="ThrownSnowball"/> component.</summary>
    public SceneObject snowballObject = null!;

    /// <summary>Menu button that drops the tutorial brick.</summary>
    public BrickUIElement brickUIElement = null!;

    /// <summary>Kid's path to the snowman: offset towards the viewer over normalised progress (0 to 1).</summary>
    public KeyframeCurve placeBlockCurve = new((0, 0), (.5f, .5f), (1, 0));

    readonly SnowmanTutorial tutorial;
    readonly SnowballThrow snowballThrow;
    readonly SnowballHits hits;
    Coroutine? interaction;

    public SnowbuildingKid()
    {
        tutorial = new(this);
        snowballThrow = new(this);
        hits = new(this);
    }

    /// <summary>Whether the kid is currently showing the tutorial.</summary>
    public bool IsIntroducing => tutorial.IsUnderWay;

    /// <summary>Whether the kid can start a task. False while busy or playing an animation.</summary>
    internal bool IsReady => IsAvailable && interactionPlay;

    static BrickBuilding Building => BrickBuilding.Instance;

    internal static bool IsActiveScene => SnowmanBuildingSceneController.Instance.IsActiveScene;

    bool IsAvailable => SnapPeg is null && !IsInAir && !IsDragged && IsActiveScene;

    protected override void OnStarted()
    {
        base.OnStarted();
        tutorial.IsComplete = !IsIntroKid;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        bool isTransitioning = TransitionSystem.Instance.AliveOrNull()?.transitionInProgress == true;
        if (!IsAvailable || !tutorial.IsComplete || IsBusy || isTransitioning) return;
        if (!Camera.GetCameraOf(this).IsInView(Transform.Position)) StartTask(RunBackLater);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        tutorial.MoveSnowballWithHands();
    }

    /// <summary>Starts the tutorial if this is the kid who shows it. Called when the player has arrived.</summary>
    public void TransitionComplete()
    {
        if (IsIntroKid) tutorial.Start();
    }

    /// <summary>Ends the current task and the tutorial. Called when the player leaves.</summary>
    public void TransitionAway()
    {
        StopTask();
        CurrentWalkSpeed = 0;
        tutorial.Interrupt();
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (!tutorial.IsComplete || !interactionPlay || IsDragged || IsInAir || IsSitting()) return;
        // A child who is walking only laughs.
        if (IsBusy) PlayOnce(laughClip);
        else if (secondaryKid.IsVisible && SnapPeg is null) Throw();
        else
        {
            WaveAt(Camera.GetCameraOf(this).Transform);
            PauseInteraction(WaveSeconds);
        }
    }

    void Throw()
    {
        PauseInteraction(ThrowSeconds);
        PlayOnce(throwClip);
        snowballThrow.ThrowAt(secondaryKid);
    }

    /// <summary>Makes the kid laugh after hitting the other kid with a snowball.</summary>
    internal void LaughAtHit()
    {
        PlayOnce(laughClip);
        animator.SetTrigger("Tickle");
        PauseInteraction(LaughSeconds);
    }

    /// <summary>Makes the kid react to a snowball hit. After several hits, the kid runs away.</summary>
    /// <param name="thrower">Kid who threw the snowball. The kid who was hit runs in the opposite direction.</param>
    public void HandleHit(SnowbuildingKid thrower)
    {
        PlayOnce(gaspClip);
        PauseInteraction(HitSeconds);
        // A hit also ends a drag of the child.
        if (IsDragged && touchEventData is { } pointer) OnPointerUp(pointer);
        if (IsInAir || IsDragged) return;
        bool canRunAway = tutorial.IsComplete && SnapPeg is null;
        hits.ReactTo(thrower, canRunAway);
    }

    IEnumerator<Wait> RunBackLater(CharacterTask task)
    {
        yield return Wait.Seconds(1.5f);
        yield return Wait.For(RunBack(task));
    }

    internal IEnumerator<Wait> RunBack(CharacterTask task)
    {
        float side = Transform.Position.X >= Building.Transform.Position.X ? 1 : -1;
        yield return task.GoTo(new(Building.Transform.Position.X + side * BuildingDistance, floorLevel, zPos), speed: 2 * walkMaxSpeed);
        TurnToCamera();
    }

    /// <summary>Makes the kid ignore taps for a duration in seconds.</summary>
    void PauseInteraction(float seconds)
    {
        interactionPlay = false;
        After(ref interaction, seconds, () => interactionPlay = true);
    }

    internal IEnumerator<Wait> TurnToObject(Transform target, float seconds)
    {
        yield return Wait.Seconds(.1f);
        var from = Transform.Rotation;
        var to = Angle.LookRotation((target.Position - Transform.Position).With(y: 0));
        yield return Wait.Over(seconds, progress => Transform.Rotation = Blend.Lerp(from, to, progress),
            asLongAs: () => !IsDragged && IsActiveScene);
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (tutorial.IsComplete) base.OnPointerDown(eventData);
    }

    public override void Drop()
    {
        base.Drop();
        PauseInteraction(LandingSeconds);
    }

    public override void BlinkEyes() { }
}

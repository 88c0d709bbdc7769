namespace Mobbi.WinterHoliday;

/// <summary>
/// Component for a child who plays in the snow beside the snowman. One of the two children shows the tutorial (<see
/// cref="SnowmanTutorial"/>). Afterwards, a tap on either child makes it throw a snowball at the other child, who runs away after several
/// hits.
/// </summary>
public sealed class SnowbuildingKid : HumanBrick
{
    // Times for which the child ignores taps after an animation has started, in seconds.
    const float WaveSeconds = 1.7f;
    const float ThrowSeconds = 1.4f;
    const float LaughSeconds = 1.5f;
    const float HitSeconds = 2.2f;
    const float LandingSeconds = 2.5f;

    /// <summary>Distance from the snowman at which the child stands after it has returned, in units.</summary>
    const float BuildingDistance = 3;

    /// <summary>Whether this is the child who shows the tutorial.</summary>
    public bool IsIntroKid;

    /// <summary>Other child beside the snowman, at whom this child throws snowballs.</summary>
    public SnowbuildingKid secondaryKid = null!;

    public SoundClip throwClip = null!;
    public SoundClip gaspClip = null!;
    public SoundClip jumpClip = null!;
    public SoundClip impressedClip = null!;

    public Transform snowballHandLeft = null!;
    public Transform snowballHandRight = null!;

    /// <summary>Position of a brick in the hands of the child.</summary>
    public Transform holdingBlockPos = null!;

    /// <summary>Position on the snowman where the child puts the brick in the tutorial.</summary>
    public Transform tutorialBlockPos = null!;

    /// <summary>Prefab of the snowballs. Needs a <see cref="ThrownSnowball"/> component.</summary>
    public SceneObject snowballObject = null!;

    /// <summary>Menu button from which the brick of the tutorial falls.</summary>
    public BrickUIElement brickUIElement = null!;

    /// <summary>
    /// Curve of the child's offset towards the viewer on the way to the snowman, over the progress along the path from 0 to 1.
    /// </summary>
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

    /// <summary>Whether the child is currently showing the tutorial.</summary>
    public bool IsIntroducing => tutorial.IsUnderWay;

    /// <summary>Whether the child can start a task. False while it is busy or playing an animation.</summary>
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

    /// <summary>Starts the tutorial if this is the child who shows it. Called when the player has arrived.</summary>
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

    /// <summary>Makes the child laugh. Called when its snowball has hit the other child.</summary>
    internal void LaughAtHit()
    {
        PlayOnce(laughClip);
        animator.SetTrigger("Tickle");
        PauseInteraction(LaughSeconds);
    }

    /// <summary>
    /// Makes the child react to a snowball. After several hits, the child runs away. Called when a snowball hits the child.
    /// </summary>
    /// <param name="thrower">Child who has thrown the snowball. The child who was hit runs in the opposite direction.</param>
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

    /// <summary>Makes the child ignore taps for a duration in seconds.</summary>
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

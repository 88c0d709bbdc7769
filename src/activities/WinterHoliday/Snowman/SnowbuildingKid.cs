namespace Mobbi.WinterHoliday;

/// <summary>
/// Plays in the snow beside the building. Once the first of the two has brought the <see cref="SnowmanTutorial"/>, a tap makes either throw
/// a
/// snowball at the other, who runs away from the fourth hit in a row.
/// </summary>
public sealed class SnowbuildingKid : HumanBrick
{
    /// <summary>From farther away a snowball falls so much short, and in any case it is so far off.⧉3</summary>
    const float LongThrowDistance = 6.6f;
    const float LongThrowShortfall = 2.75f;
    const float ThrowDeviation = 2;

    /// <summary>Hits that are borne, and the seconds after which they are forgotten.</summary>
    const int MaxHits = 3;
    const float GrudgeTime = 4.5f;

    /// <summary>How far from the building it comes back to.</summary>
    const float BesideBuilding = 3;

    public bool IsIntroKid;

    public SnowbuildingKid secondaryKid = null!;

    public SoundClip throwClip = null!;
    public SoundClip gaspClip = null!;
    public SoundClip jumpClip = null!;
    public SoundClip impressedClip = null!;

    public Transform snowballHandLeft = null!;
    public Transform snowballHandRight = null!;

    /// <summary>Where a carried brick is, and where the first one belongs.⧉2</summary>
    public Transform holdingBlockPos = null!;
    public Transform tutorialBlockPos = null!;

    /// <summary>With a <see cref="ThrownSnowball"/>.</summary>
    public SceneObject snowballObject = null!;

    public BrickUIElement brickUIElement = null!;

    /// <summary>How far its way to the building bends towards the viewer, over a time from 0 to 1.</summary>
    public KeyCurve placeBlockCurve = new((0, 0), (.5f, .5f), (1, 0));

    readonly SnowmanTutorial tutorial;
    Coroutine? interaction;
    Coroutine? turn;
    Coroutine? turnBack;
    Coroutine? grudge;
    int snowballHitCount;

    public SnowbuildingKid() => tutorial = new(this);

    /// <summary>It shows how to build.</summary>
    public bool IsIntroducing => tutorial.IsUnderWay;

    /// <summary>Nothing keeps it from an errand, and no gesture either.</summary>
    internal bool IsReady => IsAvailable && interactionPlay;

    static BrickBuilding Building => BrickBuilding.Instance;

    internal static bool IsActiveScene => SnowmanBuildingSceneController.Instance.IsActiveScene;

    bool IsAvailable => SnapPeg is null && !IsInAir && !IsDragged && IsActiveScene;

    /// <summary>The view has arrived.</summary>
    public void TransitionComplete()
    {
        if (IsIntroKid) tutorial.Begin();
    }

    /// <summary>The view leaves.</summary>
    public void TransitionAway()
    {
        StopTask();
        CurrentWalkSpeed = 0;
        tutorial.End();
    }

    /// <summary>A snowball has met it.</summary>
    /// <param name="thrower">It runs away from there.</param>
    public void HandleHit(SnowbuildingKid thrower)
    {
        PlayOnce(gaspClip);
        Pause(2.2f);
        // A finger loses it.
        if (IsDragged && touchEventData is { } pointer) OnPointerUp(pointer);
        if (IsInAir || IsDragged) return;
        if (tutorial.IsBrought && snowballHitCount >= MaxHits && SnapPeg is null)
        {
            snowballHitCount = 0;
            PlayOnce(gaspClip);
            Do(task => RunAwayAndBack(task, Transform.Position.X >= thrower.Transform.Position.X ? 1 : -1));
            return;
        }
        // The ball would stay in the air above one that falls.
        animator.SetTrigger(!IsIntroducing && Chance.Happens(.5f) ? "Land" : "Freak");
        snowballHitCount++;
        After(ref grudge, GrudgeTime, () => snowballHitCount = 0);
    }

    public override void BlinkEyes() { }

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (tutorial.IsBrought) base.OnPointerDown(eventData);
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (!tutorial.IsBrought || !interactionPlay || IsDragged || IsInAir || IsSitting()) return;
        // On its way somewhere.
        if (IsBusy) PlayOnce(laughClip);
        else if (secondaryKid.IsVisible && SnapPeg is null) Throw();
        else
        {
            WaveAt(Camera.For(this).Transform);
            Pause(1.7f);
        }
    }

    public override void Drop()
    {
        base.Drop();
        Pause(2.5f);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        tutorial.IsBrought = !IsIntroKid;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!IsAvailable || !tutorial.IsBrought || IsBusy || TransitionSystem.Instance.OrNull()?.transitionInProgress == true) return;
        if (!Camera.For(this).IsInView(Transform.Position)) Do(ComeBack);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        tutorial.Follow();
    }

    void Pause(float seconds)
    {
        interactionPlay = false;
        After(ref interaction, seconds, () => interactionPlay = true);
    }

    void Throw()
    {
        bool isRight = Transform.Position.X > secondaryKid.Transform.Position.X;
        Pause(1.4f);
        PlayOnce(throwClip);
        Trigger(isRight ? "ThrowR" : "ThrowL", .3f);
        SetTemporaryObjectOfInterest(secondaryKid.HeadTransform, 2, overrideCurrent: true);
        Restart(ref turn, TurnToObject(secondaryKid.Transform, .4f));
        After(isRight ? .55f : .5f, () =>
        {
            if (!IsDragged && !IsInAir) ThrowSnowball(isRight ? snowballHandRight : snowballHandLeft);
        });
        After(ref turnBack, 1.5f, () =>
        {
            if (!IsDragged && !IsInAir && !IsBusy) TurnToCamera();
        });
    }

    void ThrowSnowball(Transform hand)
    {
        Vector3 from = hand.Position;
        Vector3 to = secondaryKid.Transform.Position;
        if (Vector3.Distance(from, to) > LongThrowDistance) to.X -= LongThrowShortfall * MathF.Sign(to.X - from.X);
        to.X += Chance.Range(-ThrowDeviation, ThrowDeviation);
        snowballObject.Copy(at: from, isActive: true).Require<ThrownSnowball>().Fly(from, to, secondaryKid, () =>
        {
            secondaryKid.HandleHit(this);
            PlayOnce(laughClip);
            animator.SetTrigger("Tickle");
            Pause(1.5f);
        });
    }

    internal IEnumerator<Wait> TurnToObject(Transform target, float seconds)
    {
        yield return Wait.Seconds(.1f);
        var from = Transform.Rotation;
        var to = Angle.LookRotation((target.Position - Transform.Position).With(y: 0));
        yield return Wait.Over(seconds, progress => Transform.Rotation = Blend.Lerp(from, to, progress), asLongAs: () => !IsDragged
            && IsActiveScene);
    }

    IEnumerator<Wait> RunAwayAndBack(CharacterTask task, int side)
    {
        var camera = Camera.For(this);
        var edge = side > 0 ? camera.RightEdge(Transform.Position) : camera.LeftEdge(Transform.Position);
        yield return Wait.Seconds(.1f);
        yield return task.GoTo(Transform.Position with { X = edge.X + 2 * side }, speed: 2 * walkMaxSpeed);
        yield return Wait.Seconds(.5f);
        yield return Wait.For(RunBack(task));
    }

    IEnumerator<Wait> ComeBack(CharacterTask task)
    {
        yield return Wait.Seconds(1.5f);
        yield return Wait.For(RunBack(task));
    }

    IEnumerator<Wait> RunBack(CharacterTask task)
    {
        float side = Transform.Position.X >= Building.Transform.Position.X ? 1 : -1;
        yield return task.GoTo(new(Building.Transform.Position.X + side * BesideBuilding, floorLevel, zPos), speed: 2 * walkMaxSpeed);
        TurnToCamera();
    }
}

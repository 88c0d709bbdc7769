namespace Mobbi.WinterHoliday;

/// <summary>
/// Plays in the snow beside the building. One of the two shows how it is done: catches the first ball, carries it to its place and comes
/// back. From then on a tap makes either throw a snowball at the other, who runs away from the fourth hit in a row.
/// </summary>
public sealed class SnowbuildingKid : HumanBrick
{
    /// <summary>Seconds for each unit of a careful way.</summary>
    const float Careful = 1.5f;

    /// <summary>So near is near enough to put a brick down.</summary>
    const float ArmsLength = .56f;

    /// <summary>From farther away a snowball falls so much short, and in any case it is so far off.</summary>
    const float LongThrow = 6.6f, TooShort = 2.75f, Astray = 2;

    /// <summary>Hits that are borne, and the seconds after which they are forgotten.</summary>
    const int Patience = 3;
    const float Grudge = 4.5f;

    /// <summary>After so many seconds away, with so few bricks on the building, the first ball is shown again.</summary>
    const float Forgetting = 6;
    const int FewBricks = 3;

    /// <summary>So far from the building it comes back to.</summary>
    const float BesideBuilding = 3;

    public bool IsIntroKid;

    public SnowbuildingKid secondaryKid = null!;

    public SoundClip throwClip = null!, gaspClip = null!, jumpClip = null!, impressedClip = null!;

    public Transform snowballHandLeft = null!, snowballHandRight = null!;

    /// <summary>Where a carried brick is, and where the first one belongs.</summary>
    public Transform holdingBlockPos = null!, tutorialBlockPos = null!;

    /// <summary>With a <see cref="ThrownSnowball"/>.</summary>
    public SceneObject snowballObject = null!;

    public BrickUIElement brickUIElement = null!;

    /// <summary>How far its way to the building bends towards the viewer, over a time from 0 to 1.</summary>
    public KeyCurve placeBlockCurve = new((0, 0), (.5f, .5f), (1, 0));

    Routine? interaction, turn, turnBack, grudge, rearming, retry;
    KiroBrick? tutorialBlock;
    Vector3 home;
    int snowballHitCount;
    bool isIntroComplete = true, holdingBlock;

    /// <summary>It shows how to build, and nobody can touch it.</summary>
    public bool IsIntroducing => !isIntroComplete && tutorialBlock.IsAlive();

    static BrickBuilding Building => BrickBuilding.Instance;

    static bool IsActiveScene => SnowmanBuildingSceneController.Instance.IsActiveScene;

    bool IsAvailable => SnapPeg is null && !IsInAir && !IsDragged && IsActiveScene;

    /// <summary>The view has arrived.</summary>
    public void TransitionComplete()
    {
        rearming?.Stop();
        if (!IsIntroKid || isIntroComplete || IsIntroducing) return;
        if (Building.InvitationToPlayComplete || !IsMenuVisible) SkipIntroduction();
        else if (IsAvailable && interactionPlay) Do(Introduce);
        else After(ref retry, 2, TransitionComplete);
    }

    /// <summary>The view leaves: what it carries falls, and it may begin anew the next time.</summary>
    public void TransitionAway()
    {
        StopErrand();
        retry?.Stop();
        CurrentWalkSpeed = 0;
        if (tutorialBlock.OrNone() is { } brick)
        {
            LetGoOf(brick);
            brick.OnPointerUp(null);
        }
        tutorialBlock = null;
        if (!isIntroComplete) Building.InvitationToPlayComplete = false;
        After(ref rearming, Forgetting, () =>
        {
            // Up on the building nobody could get it down to begin.
            if (IsActiveScene || SnapPeg is not null || Building.AnchoredKiroBricks.Count > FewBricks) return;
            Building.InvitationToPlayComplete = false;
            isIntroComplete = false;
        });
    }

    /// <summary>A snowball has met it.</summary>
    /// <param name="thrower">It runs away from there.</param>
    public void Hit(SnowbuildingKid thrower)
    {
        PlayOnce(gaspClip);
        Pause(2.2f);
        // A finger loses it.
        if (IsDragged && touchEventData is { } finger) OnPointerUp(finger);
        if (IsInAir || IsDragged) return;
        if (isIntroComplete && snowballHitCount >= Patience && SnapPeg is null)
        {
            snowballHitCount = 0;
            PlayOnce(gaspClip);
            Do(errand => RunAwayAndBack(errand, Transform.Position.X >= thrower.Transform.Position.X ? 1 : -1));
            return;
        }
        // The ball would stay in the air above one that falls.
        animator.SetTrigger(!IsIntroducing && Chance.Happens(.5f) ? "Land" : "Freak");
        snowballHitCount++;
        After(ref grudge, Grudge, () => snowballHitCount = 0);
    }

    public override void BlinkEyes() { }

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (isIntroComplete) base.OnPointerDown(eventData);
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (!isIntroComplete || !interactionPlay || IsDragged || IsInAir || IsSitting()) return;
        // On its way somewhere.
        if (IsBusy) PlayOnce(laughClip);
        else if (secondaryKid.IsVisible && SnapPeg is null) Throw();
        else
        {
            WaveAt(Camera.Of(this).Transform);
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
        isIntroComplete = !IsIntroKid;
        home = Transform.Position;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!IsAvailable || !isIntroComplete || IsBusy || TransitionSystem.Instance.OrNone()?.transitionInProgress == true) return;
        var eye = Camera.Of(this);
        float x = Transform.Position.X;
        if (x < eye.LeftEdge(Transform.Position).X || x > eye.RightEdge(Transform.Position).X) Do(ComeBack);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (holdingBlock && tutorialBlock.OrNone() is { } brick) brick.Transform.SetPose(holdingBlockPos.Position, Quaternion.Identity);
    }

    bool IsMenuVisible => brickUIElement.The<UiRect>().IsFullyVisible(Camera.Of(this));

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
        Vector3 from = hand.Position, to = secondaryKid.Transform.Position;
        if (Vector3.Distance(from, to) > LongThrow) to.X -= TooShort * MathF.Sign(to.X - from.X);
        to.X += Chance.Between(-Astray, Astray);
        snowballObject.Copy(at: from, isActive: true).The<ThrownSnowball>().Fly(from, to, secondaryKid, () =>
        {
            secondaryKid.Hit(this);
            PlayOnce(laughClip);
            animator.SetTrigger("Tickle");
            Pause(1.5f);
        });
    }

    IEnumerator<Wait> TurnToObject(Transform target, float seconds)
    {
        yield return Wait.Seconds(.1f);
        var (from, to) = (Transform.Rotation, Angle.LookAlong((target.Position - Transform.Position).With(y: 0)));
        yield return Wait.Over(seconds, share => Transform.Rotation = Blend.Between(from, to, share), asLongAs: () => !IsDragged
            && IsActiveScene);
    }

    IEnumerator<Wait> RunAwayAndBack(OlderErrand errand, int side)
    {
        var eye = Camera.Of(this);
        var edge = side > 0 ? eye.RightEdge(Transform.Position) : eye.LeftEdge(Transform.Position);
        yield return Wait.Seconds(.1f);
        yield return errand.GoTo(Transform.Position with { X = edge.X + 2 * side }, speed: 2 * WalkMaxSpeed);
        yield return Wait.Seconds(.5f);
        yield return Wait.For(RunBack(errand));
    }

    IEnumerator<Wait> ComeBack(OlderErrand errand)
    {
        yield return Wait.Seconds(1.5f);
        yield return Wait.For(RunBack(errand));
    }

    IEnumerator<Wait> RunBack(OlderErrand errand)
    {
        float side = Transform.Position.X >= Building.Transform.Position.X ? 1 : -1;
        yield return errand.GoTo(new(Building.Transform.Position.X + side * BesideBuilding, floorLevel, zPos), speed: 2 * WalkMaxSpeed);
        TurnToCamera();
    }

    void SkipIntroduction()
    {
        Building.InvitationToPlayComplete = true;
        isIntroComplete = true;
    }

    void LetGoOf(KiroBrick brick)
    {
        holdingBlock = false;
        animator.SetBool("isHoldingBlock", false);
        brick.Rigidbody?.IsFree = true;
        brick.Interactable = true;
    }

    IEnumerator<Wait> Introduce(OlderErrand errand)
    {
        yield return Wait.Seconds(.8f);
        tutorialBlock = brickUIElement.ItemDrop();
        if (tutorialBlock is not { } brick)
        {
            SkipIntroduction();
            yield break;
        }
        brick.Interactable = false;
        SetTemporaryObjectOfInterest(brick.Transform, 2, overrideCurrent: true);
        yield return Wait.Seconds(.1f);
        yield return Wait.For(TurnToObject(brick.Transform, .3f));
        yield return Wait.For(WalkCarefully(brick.Transform.Position with { Y = floorLevel, Z = home.Z }, WalkMaxSpeed, () =>
            Touches(brick)));
        // Whatever has become of it on its way down, by now it is at its feet.
        bool falls = brick.Rigidbody?.Velocity.Y < -.2f;
        PlayOnce(impressedClip);
        Trigger(falls ? "CatchBlock" : "PickUpBlock", .3f);
        brick.Rigidbody?.IsFree = false;
        if (!falls) yield return Wait.Seconds(.24f);
        var from = brick.Transform.Position;
        yield return Wait.Over(.15f, share =>
            brick.Transform.SetPose(Vector3.Lerp(from, holdingBlockPos.Position, share), Quaternion.Identity));
        holdingBlock = true;
        animator.SetBool("isHoldingBlock", true);
        yield return Wait.Seconds(.45f);
        var goal = tutorialBlockPos.Position;
        yield return Wait.For(WalkCarefully(goal with { Y = floorLevel, Z = home.Z }, 1, () =>
            MathF.Abs(Transform.Position.X - goal.X) < ArmsLength, placeBlockCurve));
        Trigger("PutDownBlock", .3f);
        yield return Wait.Seconds(.35f);
        LetGoOf(brick);
        PlayOnce(brickClickAudio);
        brick.Transform.SetPose(FreeSpotFor(brick, goal), Quaternion.Identity);
        brick.OnPointerUp(null);
        tutorialBlock = null;
        SkipIntroduction();
        yield return Wait.Seconds(1);
        yield return errand.GoTo(home, speed: 1);
        PlayOnce(jumpClip);
        TurnToCamera();
    }

    // There, or on top of what the child has built there meanwhile.
    static Vector3 FreeSpotFor(KiroBrick brick, Vector3 place)
    {
        while (true)
        {
            brick.UpdateWorldOutline(place.X, place.Y);
            if (!Building.OutlineCollidesAnchoredBricks(brick.OutlineWorld)) return place;
            place.Y += Building.PegHeight;
        }
    }

    // It lies in its arms, or nearly.
    bool Touches(KiroBrick brick)
    {
        var way = brick.Transform.Position - Transform.Position;
        return MathF.Abs(way.X) < ArmsLength && way.Y < holdingBlockPos.Position.Y - Transform.Position.Y + .3f;
    }

    IEnumerator<Wait> WalkCarefully(Vector3 goal, float legs, Func<bool> isThere, KeyCurve? bend = null)
    {
        var from = Transform.Position;
        float seconds = Vector3.Distance(from, goal) * Careful;
        CurrentWalkSpeed = legs;
        try
        {
            yield return Over(seconds, share =>
            {
                var place = Vector3.Lerp(from, goal, share).Add(z: -(bend?.At(share) ?? 0));
                var way = (place - Transform.Position).With(y: 0);
                if (way.LengthSquared() > 1e-8f) Transform.Rotation = Blend.Between(Transform.Rotation, Angle.LookAlong(way),
                    MathF.Min(8 * Time.Delta, 1));
                Transform.Position = place;
            }, asLongAs: () => !isThere());
        }
        finally
        {
            CurrentWalkSpeed = 0;
        }
        while (!isThere() && tutorialBlock.IsAlive()
            && tutorialBlock.Rigidbody is { IsFree: true, Velocity.Y: < -.2f }) yield return Wait.Frame;
    }
}

namespace Mobbi.AmusementPark;

/// <summary>
/// Kid who can stand on the bricks. When tapped on the seat of a slide, the kid slides down, and continues on any slide that starts where
/// the last one ends.
/// </summary>
sealed class BYOTottle : ParkTottle
{
    // Maximum distance between the end of a slide and the seat of the next one, in units.
    const float MaxSeatDistance = 1;

    // Distance from the child's landing position within which other children step aside, in units.
    const float BlockingDistance = 2;

    // Z coordinate to which a child steps aside to make space for another one.
    const float AsideZ = -6;

    const float CrouchTime = .3f;
    const float LandTime = .3f;
    const float BounceTime = 1;
    const float BounceHeight = 1.5f;
    const float BounceDistance = 2;
    const float RestTime = .1f;

    /// <summary>Time for which the kid stays out of the way while another kid lands, in seconds.</summary>
    const float AsideTime = 2;

    const string SlideSound = "sfx_ap_mobbi_playground_slide";
    const string LandSound = "sfx_default_slide_down_collide";

    TottleBrick tottleBrick = null!;

    public bool IsSliding { get; private set; }

    public bool IsStandingOnSlide => AttachPoint is SlideAttachPoint;

    /// <summary>Spot that the kid runs to while another kid lands.</summary>
    Transform AsidePosition => field ??= new SceneObject($"{Name} step-aside target").Transform;

    static BYOSlideSceneController? Game => BYOSlideSceneController.Instance;

    static BrickBuilding Building => BrickBuilding.Instance;

    protected override void OnCreated()
    {
        base.OnCreated();
        tottleBrick = this.Require<TottleBrick>();
        OnDetached += HandleDetached;
    }

    protected override void OnDestroyed()
    {
        OnDetached -= HandleDetached;
        base.OnDestroyed();
    }

    /// <summary>Makes the kid go down a slide. Returns false if the kid is not on the seat of a slide, or is already sliding.</summary>
    public bool TrySlide()
    {
        if (IsSliding || AttachPoint is not SlideAttachPoint seat) return false;
        StartTask(task => Slide(task, seat));
        return true;
    }

    IEnumerator<Wait> Slide(FigureTask task, SlideAttachPoint firstSeat)
    {
        IsTouchable = false;
        IsSliding = true;
        Game!.SetBricksInteractivity(false);
        var slide = firstSeat.slide;
        try
        {
            // The child jumps off only at the first slide, and continues on the following ones without a pause.
            yield return Wait.For(HopOnto(slide));
            for (var seat = firstSeat; seat is not null; seat = FindNextSeat())
            {
                if (seat != firstSeat) AttachToPoint(seat);
                slide = seat.slide;
                yield return Wait.For(GoDown(slide));
                Detach();
            }
            yield return Wait.For(Land(slide.isRightSlide));
        }
        finally
        {
            IsSliding = false;
            IsTouchable = true;
            if (CurrentState is SlidingState) TrySetState(new IdleState());
            Game?.KidStoppedSliding();
        }
        tottleBrick.GoToInitialPosition();
    }

    IEnumerator<Wait> HopOnto(BYOSlideBrick slide)
    {
        foreach (var point in slide.animationPoints.Where(static point => point.isJumpingPoint))
        {
            yield return Wait.Seconds(CrouchTime);
            yield return MoveTo(point);
        }
    }

    Wait MoveTo(BYOSlideAnimationPoint point)
    {
        var start = Transform.Position;
        var end = point.Transform.Position;
        return Over(point.animationTime, progress =>
        {
            float value = point.movementCurve.Evaluate(progress);
            Transform.Position = point.isJumpingPoint
                ? Vector3.Lerp(start, end, progress) + new Vector3(0, value, 0)
                : Vector3.Lerp(start, end, value);
        });
    }

    /// <summary>Returns the seat of the slide that starts at the kid's current position, or null.</summary>
    SlideAttachPoint? FindNextSeat()
    {
        var nearest = Building.AnchoredSlideAttachPoints.OfType<SlideAttachPoint>()
            .Where(seat => seat.IsAlive() && Building.TottleAttachPoints.Contains(seat) && seat.CanAttach(this))
            .MinBy(seat => Vector3.DistanceSquared(seat.Transform.Position, Transform.Position));
        if (nearest is null) return null;
        float distance = Vector3.Distance(nearest.Transform.Position, Transform.Position);
        return distance <= MaxSeatDistance ? nearest : null;
    }

    IEnumerator<Wait> GoDown(BYOSlideBrick slide)
    {
        foreach (var point in slide.animationPoints.Where(static point => !point.isJumpingPoint))
        {
            StartSliding();
            yield return MoveTo(point);
        }
    }

    void StartSliding()
    {
        PlayUnlessPlaying("byos_slide_down", SlideSound, Transform);
        if (CurrentState is not SlidingState) TrySetState(new SlidingState());
    }

    static void PlayUnlessPlaying(string soundEvent, string clip, Transform target)
    {
        if (Game!.IsActiveScene && !Sound.IsPlaying(clip)) Sound.RaiseEvent(soundEvent, target);
    }

    IEnumerator<Wait> Land(bool isRight)
    {
        float direction = isRight ? 1 : -1;
        var start = Transform.Position;
        Vector3 ground = new(start.X + direction, groundLevel, tottleBrick.zPos!.Value);
        PlayUnlessPlaying("character_collide_doink", LandSound, Transform);
        Game!.MakeOthersStepAside(this, ground, BlockingDistance);
        yield return Over(LandTime, progress => Transform.Position = Vector3.Lerp(start, ground, Ease.InQuad.Evaluate(progress)));
        yield return Bounce(ground, direction);
        Transform.Position = Transform.Position with { Y = groundLevel };
        yield return Wait.Seconds(RestTime);
    }

    // Makes the child bounce twice after landing, each time lower, while moving away from the slide.
    Wait Bounce(Vector3 ground, float direction) => Over(BounceTime, progress =>
    {
        float distance = BounceDistance * Ease.OutQuad.Evaluate(progress);
        float height = BounceHeight * MathF.Abs(MathF.Sin(2 * MathF.PI * progress)) * (1 - progress);
        Transform.Position = ground + new Vector3(direction * distance, height, 0);
    });

    /// <summary>Makes the kid run aside for a moment, so that another kid can land here.</summary>
    public void StepAside()
    {
        if (IsSliding || IsAttached || IsInAir || IsDragging) return;
        AsidePosition.Position = Transform.Position with { Z = AsideZ };
        StartTask(RunAside);
    }

    IEnumerator<Wait> RunAside(FigureTask task)
    {
        yield return task.Seek(AsidePosition, stoppingDistance: 0, doRun: true);
        yield return Wait.Seconds(AsideTime);
        if (!IsIdle) yield return task.WaitUntilReady();
        tottleBrick.GoToInitialPosition();
    }

    protected override void HandleTap()
    {
        if (TrySlide()) IsTapHandled = true;
        base.HandleTap();
    }

    // Notifies the scene controller that a child has left a slide, because this child may have been the last one on any slide.
    static void HandleDetached(IAttachable kid, AttachPoint point) => Game?.KidStoppedSliding();
}

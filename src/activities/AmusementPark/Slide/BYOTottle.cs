namespace Mobbi.AmusementPark;

/// <summary>
/// One of the kids who stand on the bricks, and slide when they are tapped on the seat of a slide: down that one, and on down the next if
/// it begins where this one ends.
/// </summary>
sealed class BYOTottle : ParkTottle
{
    const float ChainReach = 1;
    const float CrouchDepth = .3f;
    const float LandTime = .3f;
    const float BounceTime = 1;
    const float BounceHeight = 1.5f;
    const float DropTime = .1f;
    const float BlockingDistance = 2;
    const float AsideZ = -6;

    const string SlideSound = "sfx_ap_mobbi_playground_slide";
    const string LandSound = "sfx_default_slide_down_collide";

    BrickGuest guest = null!;
    Transform? spot;

    public bool IsSliding { get; private set; }

    public bool IsStandingOnSlide => AttachPoint is SlideAttachPoint;

    static BYOSlideSceneController Game => BYOSlideSceneController.Instance;

    static BrickBuilding Building => BrickBuilding.Instance;

    /// <summary>Down the slide on whose seat it is.</summary>
    public bool TrySlide()
    {
        if (IsSliding || AttachPoint is not SlideAttachPoint seat) return false;
        Do(task => Slide(task, seat));
        return true;
    }

    /// <summary>A kid where this one lands runs aside, and comes back.</summary>
    public void StepAside()
    {
        if (IsSliding || IsAttached || IsInAir || IsDragging) return;
        spot ??= new SceneObject($"Out of the way of {Name}").Transform;
        spot.Position = Transform.Position with { Z = AsideZ };
        Do(RunAside);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        guest = this.Require<BrickGuest>();
        OnDetached += HandleLeft;
    }

    protected override void OnDestroyed()
    {
        OnDetached -= HandleLeft;
        base.OnDestroyed();
    }

    protected override void HandleTap()
    {
        if (TrySlide()) IsTapHandled = true;
        base.HandleTap();
    }

    // Whoever leaves a seat may be the last for whom the bricks have to hold still.
    static void HandleLeft(IAttachable kid, AttachPoint point) => Game?.KidStoppedSliding();

    static void PlayOnce(string sound, string name, Transform target)
    {
        if (Game.IsActiveScene && !Sound.IsPlaying(name)) Sound.Fire(sound, target);
    }

    IEnumerator<Wait> Slide(FigureTask task, SlideAttachPoint first)
    {
        IsTouchable = false;
        IsSliding = true;
        Game.SetBricksInteractivity(false);
        bool isRight = first.slide.isRightSlide;
        try
        {
            for (var seat = first; seat is not null; seat = NextSeat())
            {
                if (seat != first) AttachToPoint(seat);
                isRight = seat.slide.isRightSlide;
                foreach (var point in seat.slide.animationPoints)
                {
                    if (point.isJumpingPoint)
                    {
                        // From one slide onto the next there is no time for that.
                        if (seat != first) continue;
                        yield return Wait.Seconds(CrouchDepth);
                        yield return Fly(point);
                        continue;
                    }
                    PlayOnce("byos_slide_down", SlideSound, Transform);
                    if (CurrentState is not SlidingState) TrySetState(new SlidingState());
                    yield return Fly(point);
                }
                Detach();
            }
            yield return Wait.For(Land(isRight));
        }
        finally
        {
            IsSliding = false;
            IsTouchable = true;
            if (CurrentState is SlidingState) TrySetState(new IdleState());
            Game?.KidStoppedSliding();
        }
        guest.GoToInitialPosition();
    }

    Wait Fly(BYOSlideAnimationPoint point)
    {
        Vector3 from = Transform.Position;
        Vector3 to = point.Transform.Position;
        return Over(point.animationTime, progress => Transform.Position = point.isJumpingPoint
            ? Vector3.Lerp(from, to, progress) + new Vector3(0, point.movementCurve.Evaluate(progress), 0)
            : Vector3.Lerp(from, to, point.movementCurve.Evaluate(progress)));
    }

    /// <summary>The seat that begins where it has arrived.</summary>
    SlideAttachPoint? NextSeat()
    {
        var next = Building.AnchoredSlideAttachPoints.OfType<SlideAttachPoint>()
            .Where(seat => seat.IsAlive() && Building.TottleAttachPoints.Contains(seat) && seat.CanAttach(this))
            .MinBy(seat => Vector3.DistanceSquared(seat.Transform.Position, Transform.Position));
        return next is not null && Vector3.Distance(next.Transform.Position, Transform.Position) <= ChainReach ? next : null;
    }

    IEnumerator<Wait> Land(bool isRight)
    {
        float way = isRight ? 1 : -1;
        Vector3 from = Transform.Position;
        Vector3 ground = new(from.X + way, groundLevel, guest.zPos!.Value);
        PlayOnce("character_collide_doink", LandSound, Transform);
        Game.MakeWayFor(this, ground, BlockingDistance);
        yield return Over(LandTime, progress => Transform.Position = Vector3.Lerp(from, ground, Ease.InQuad.Evaluate(progress)));
        yield return Over(BounceTime, progress => Transform.Position =
            ground + new Vector3(2 * way * Ease.OutQuad.Evaluate(progress),
                BounceHeight * MathF.Abs(MathF.Sin(2 * MathF.PI * progress)) * (1 - progress), 0));
        Transform.Position = Transform.Position with { Y = groundLevel };
        yield return Wait.Seconds(DropTime);
    }

    IEnumerator<Wait> RunAside(FigureTask task)
    {
        yield return task.Seek(spot!, 0, doRun: true);
        yield return Wait.Seconds(2);
        yield return task.Gesture(() =>
        {
            guest.GoToInitialPosition();
            return true;
        });
    }
}

namespace Mobbi.Treehouse;

/// <summary>Somebody who lives in the trees: climbs ladders, comes down slides, and holds food, a mug, a torch or a guitar.</summary>
public class Tottle_TH : MobbiTottle
{
    public enum FigType { Child, Adult }

    const float ClimbSeconds = 1.1f;
    const float SlideSeconds = .75f;
    const float HopSeconds = .25f;
    const float Landing = 3;

    /// <summary>How high it bounces at the end of a slide.</summary>
    public float bounceOnButtMult = 2;

    public KeyCurve bouncOnButtCurve = BounceOnButtState.BounceCurve;

    /// <summary>Where it walks after a slide.</summary>
    public Transform? slideReachPoint;

    /// <summary>The hands for food, for a mug or a torch, and for a guitar: its own, if the scene names no others.⧉3</summary>
    public PropHoldPoint? foodHoldPoint;
    public PropHoldPoint? mugHoldPoint;
    public PropHoldPoint? guitarHoldPoint;

    /// <summary>Children fit in where others do not.</summary>
    public FigType TottleType;

    // What is on its way into one of its hands.
    BaseProp? reservedProp;

    float draggingPlaneDegrees;
    Vector3 draggingPlanePosition;
    bool rightHigh = true;

    public PropHoldPoint FoodHoldPoint => foodHoldPoint!;

    public PropHoldPoint MugHoldPoint => mugHoldPoint!;

    public PropHoldPoint GuitarHoldPoint => guitarHoldPoint!;

    /// <summary>Also those who only sway to music take what they are given.</summary>
    public override bool IsAvailableToHoldProp => base.IsAvailableToHoldProp || CurrentState is SwayingState;

    /// <summary>Whoever waits for something takes nothing else: with a guitar in his arms he could not eat.</summary>
    public override bool CanHoldProp(BaseProp prop) => base.CanHoldProp(prop) && (!reservedProp.IsAlive() || reservedProp == prop);

    public override void HandlePropReservedForHold(IAttachable prop, PropHoldPoint point) => reservedProp = prop as BaseProp;

    public override void HandlePropHeld(IAttachable prop, PropHoldPoint point)
    {
        reservedProp = null;
        base.HandlePropHeld(prop, point);
    }

    /// <summary>From now on a finger carries it in an upright plane through a place.</summary>
    /// <param name="degrees">By which that is turned about the vertical.</param>
    public void SetDraggingPlane(float degrees, Vector3 position)
    {
        draggingPlaneDegrees = degrees;
        draggingPlanePosition = position;
        DraggingPlane = CreateDraggingPlane();
    }

    /// <summary>Climbs straight to a point, which is kept for it meanwhile.</summary>
    public virtual bool Climb(AttachPoint point, Action? doOnComplete = null, Action? doAlways = null) =>
        GoOnto(point, doOnComplete, doAlways,
            (arrive, end) => TrySetState(new ClimbingState(point.Transform, ClimbSeconds, arrive, end)));

    /// <summary>Holds on to a rung, each time with the other hand up.</summary>
    public virtual void ClimbIdle()
    {
        animator.SetLeftArmLiftAmount(rightHigh ? .4f : .6f);
        animator.SetRightArmLiftAmount(rightHigh ? .6f : .4f);
        rightHigh = !rightHigh;
    }

    /// <summary>Lowers both arms.</summary>
    public virtual void CancelClimb() => animator.LiftArms(0);

    /// <summary>Hops onto a slide, bounces on its bottom at the end, and walks away.</summary>
    public void GoDownSlide(SlideSystem_TH slide) => Do(task => SlideDown(task, slide));

    protected override Plane CreateDraggingPlane()
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(draggingPlaneDegrees));
        Vector3 normal = new(sin, 0, cos);
        return new(normal, -Vector3.Dot(normal, draggingPlanePosition));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SetDraggingPlane(0, Transform.Position);
        foodHoldPoint ??= Hand(Hold.RightHand);
        mugHoldPoint ??= Hand(Hold.LeftHand);
        guitarHoldPoint ??= Hand(Hold.BothHands);

        PropHoldPoint Hand(string name) => Object.Require(name).Require<PropHoldPoint>();
    }

    /// <summary>What it is given it finishes by itself; taps only make that faster.</summary>
    protected override void AddPropHolderComponents()
    {
        propHolderFactory.AddPropHolderComponent(new HungryHolder());
        propHolderFactory.AddPropHolderComponent(new ThirstyHolder());
        base.AddPropHolderComponents();
    }

    IEnumerator<Wait> SlideDown(FigureTask task, SlideSystem_TH slide)
    {
        yield return task.HopTo(() => slide.startSlidePoint, HopSeconds, .3f);
        Sound.PlayIfIdle(SFX.th_mobbi_playground_slide, Transform);
        yield return task.Step(onComplete =>
        {
            slide.SlideAlongPath(this, SlideSeconds, onComplete);
            return true;
        });
        Sound.PlayIfIdle(SFX.th_mobbi_playground_slide_down_colide, Transform);
        var end = (Transform.Position + Transform.Forward * Landing) with { Y = groundLevel };
        yield return task.Step(onComplete => TrySetState(new BounceOnButtState(end, bouncOnButtCurve, bounceOnButtMult, onComplete)));
        if (slideReachPoint is null) yield break;
        yield return task.Seek(slideReachPoint, .02f);
        yield return task.TurnTo(Camera.For(this).Transform);
    }
}

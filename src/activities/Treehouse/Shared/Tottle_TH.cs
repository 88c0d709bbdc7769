namespace Mobbi.Treehouse;

/// <summary>Figure in the treehouse, which can climb ladders, go down slides, and hold food, a mug, a torch or a guitar.</summary>
public class Tottle_TH : MobbiTottle, IRepositionable
{
    public enum FigType { Child, Adult }

    const float ClimbSeconds = 1.1f;

    /// <summary>Height multiplier for the figure's bounce at the end of a slide.</summary>
    public float bounceOnButtMult = 2;

    public KeyframeCurve bouncOnButtCurve = BounceOnButtState.BounceCurve;

    /// <summary>Spot that the figure walks to after going down a slide, or null.</summary>
    public Transform? slideReachPoint;

    /// <summary>Hold point for food, or null to use the right hand.</summary>
    public PropHoldPoint? foodHoldPoint;

    /// <summary>Hold point for a mug or a torch, or null to use the left hand.</summary>
    public PropHoldPoint? mugHoldPoint;

    /// <summary>Hold point for the guitar, or null to use the one for both hands.</summary>
    public PropHoldPoint? guitarHoldPoint;

    /// <summary>Whether the figure is a kid or an adult. Only kids fit into the hollow tree.</summary>
    public FigType TottleType;

    // Prop that is on its way into a hand, or null.
    BaseProp? reservedProp;

    float draggingPlaneDegrees;
    Vector3 draggingPlanePosition;
    bool rightHigh = true;

    public PropHoldPoint FoodHoldPoint => foodHoldPoint!;

    public PropHoldPoint MugHoldPoint => mugHoldPoint!;

    public PropHoldPoint GuitarHoldPoint => guitarHoldPoint!;

    /// <summary>Whether the figure is free to take a prop. Also true while it is swaying to music.</summary>
    public override bool IsAvailableToHoldProp => base.IsAvailableToHoldProp || CurrentState is SwayingState;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetDraggingPlane(0, Transform.Position);
        foodHoldPoint ??= RequireHand(HoldSockets.RightHand);
        mugHoldPoint ??= RequireHand(HoldSockets.LeftHand);
        guitarHoldPoint ??= RequireHand(HoldSockets.BothHands);

        PropHoldPoint RequireHand(string name) => Object.Require(name).Require<PropHoldPoint>();
    }

    /// <summary>Whether the figure can hold a prop. While a prop is on its way to the figure's hand, the figure accepts no other.</summary>
    public override bool CanHoldProp(BaseProp prop) => base.CanHoldProp(prop) && (!reservedProp.IsAlive() || reservedProp == prop);

    public override void HandlePropReservedForHold(IAttachable prop, PropHoldPoint point) => reservedProp = prop as BaseProp;

    public override void HandlePropHeld(IAttachable prop, PropHoldPoint point)
    {
        reservedProp = null;
        base.HandlePropHeld(prop, point);
    }

    /// <summary>Sets the vertical drag plane of the figure.</summary>
    /// <param name="degrees">Rotation of the plane about the vertical axis.</param>
    /// <param name="position">Any point on the plane.</param>
    public void SetDraggingPlane(float degrees, Vector3 position)
    {
        draggingPlaneDegrees = degrees;
        draggingPlanePosition = position;
        DraggingPlane = CreateDraggingPlane();
    }

    /// <summary>Makes the figure climb straight to an attach point, which is reserved for it in the meantime.</summary>
    /// <param name="doOnComplete">Called when the figure arrives.</param>
    /// <param name="doAlways">Called when the climb ends, even if the figure has not arrived.</param>
    public virtual bool Climb(AttachPoint point, Action? doOnComplete = null, Action? doAlways = null) =>
        MoveToAttachPoint(point, doOnComplete, doAlways,
            (arrive, end) => TrySetState(new ClimbingState(point.Transform, ClimbSeconds, arrive, end)));

    /// <summary>Poses the figure's arms as if holding on to a ladder. Each call swaps the upper and the lower hand.</summary>
    public virtual void ClimbIdle()
    {
        animator.SetLeftArmLiftAmount(rightHigh ? .4f : .6f);
        animator.SetRightArmLiftAmount(rightHigh ? .6f : .4f);
        rightHigh = !rightHigh;
    }

    /// <summary>Lowers both of the figure's arms.</summary>
    public virtual void CancelClimb() => animator.LiftArms(0);

    /// <summary>Sends the figure down a slide. It bounces at the end and walks away.</summary>
    public void GoDownSlide(SlideSystem_TH slide) => StartTask(new SlideRide(this, slide).SlideDown);

    /// <summary>Makes the figure put down the guitar, which it would otherwise keep playing until the player taps it.</summary>
    void IRepositionable.GetUp()
    {
        if (GuitarHoldPoint.Attached is BaseProp guitar) guitar.Release();
    }

    protected override Plane CreateDraggingPlane()
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(draggingPlaneDegrees));
        Vector3 normal = new(sin, 0, cos);
        return new(normal, -Vector3.Dot(normal, draggingPlanePosition));
    }

    /// <summary>Makes the figure eat and drink on its own. Taps only speed it up.</summary>
    protected override void AddPropHolderComponents()
    {
        propHolderFactory.AddPropHolderComponent(new AutoFoodHolder());
        propHolderFactory.AddPropHolderComponent(new AutoDrinkHolder());
        base.AddPropHolderComponents();
    }
}

namespace Mobbi.Treehouse;

/// <summary>
/// Component for a figure of the treehouse, which can climb ladders, go down slides, and hold food, a mug, a torch or a guitar.
/// </summary>
public class Tottle_TH : MobbiTottle, IRepositionable
{
    public enum FigType { Child, Adult }

    const float ClimbSeconds = 1.1f;

    /// <summary>Multiplier for the height to which the figure bounces at the end of a slide.</summary>
    public float bounceOnButtMult = 2;

    public KeyframeCurve bouncOnButtCurve = BounceOnButtState.BounceCurve;

    /// <summary>Point to which the figure walks when it has come down a slide, or null.</summary>
    public Transform? slideReachPoint;

    /// <summary>Hold point for food, or null to use the right hand.</summary>
    public PropHoldPoint? foodHoldPoint;

    /// <summary>Hold point for a mug or a torch, or null to use the left hand.</summary>
    public PropHoldPoint? mugHoldPoint;

    /// <summary>Hold point for the guitar, or null to use the figure's default hold point.</summary>
    public PropHoldPoint? guitarHoldPoint;

    /// <summary>Whether the figure is a child or an adult. Only children fit into the hollow tree.</summary>
    public FigType TottleType;

    // Prop that is on its way into a hand, or null.
    BaseProp? reservedProp;

    float draggingPlaneDegrees;
    Vector3 draggingPlanePosition;
    bool rightHigh = true;

    public PropHoldPoint FoodHoldPoint => foodHoldPoint!;

    public PropHoldPoint MugHoldPoint => mugHoldPoint!;

    public PropHoldPoint GuitarHoldPoint => guitarHoldPoint!;

    /// <summary>Whether the figure can take a prop. Also true while it sways to music.</summary>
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

    /// <summary>Whether the figure can hold a prop. While it waits for a particular prop, it accepts no other.</summary>
    public override bool CanHoldProp(BaseProp prop) => base.CanHoldProp(prop) && (!reservedProp.IsAlive() || reservedProp == prop);

    public override void HandlePropReservedForHold(IAttachable prop, PropHoldPoint point) => reservedProp = prop as BaseProp;

    public override void HandlePropHeld(IAttachable prop, PropHoldPoint point)
    {
        reservedProp = null;
        base.HandlePropHeld(prop, point);
    }

    /// <summary>Sets the vertical plane in which the player drags the figure.</summary>
    /// <param name="degrees">Rotation of the plane about the vertical axis.</param>
    /// <param name="position">Point on the plane.</param>
    public void SetDraggingPlane(float degrees, Vector3 position)
    {
        draggingPlaneDegrees = degrees;
        draggingPlanePosition = position;
        DraggingPlane = CreateDraggingPlane();
    }

    /// <summary>Makes the figure climb straight to an attach point, which is reserved for it until it arrives.</summary>
    public virtual bool Climb(AttachPoint point, Action? doOnComplete = null, Action? doAlways = null) =>
        MoveToAttachPoint(point, doOnComplete, doAlways,
            (arrive, end) => TrySetState(new ClimbingState(point.Transform, ClimbSeconds, arrive, end)));

    /// <summary>Plays the animation of a figure that holds on to a ladder. The upper hand alternates with each call.</summary>
    public virtual void ClimbIdle()
    {
        animator.SetLeftArmLiftAmount(rightHigh ? .4f : .6f);
        animator.SetRightArmLiftAmount(rightHigh ? .6f : .4f);
        rightHigh = !rightHigh;
    }

    /// <summary>Lowers both arms of the figure.</summary>
    public virtual void CancelClimb() => animator.LiftArms(0);

    /// <summary>Makes the figure hop onto a slide, bounce at its end, and walk away.</summary>
    public void GoDownSlide(SlideSystem_TH slide) => StartTask(new SlideRide(this, slide).SlideDown);

    /// <summary>Makes the figure put down the guitar, which it would otherwise play until the player taps it.</summary>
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

    /// <summary>Makes the figure finish food and drinks without help. Taps only make it eat and drink faster.</summary>
    protected override void AddPropHolderComponents()
    {
        propHolderFactory.AddPropHolderComponent(new AutoFoodHolder());
        propHolderFactory.AddPropHolderComponent(new AutoDrinkHolder());
        base.AddPropHolderComponents();
    }
}

namespace Mobbi.Tottle.States;

/// <summary>State of a figure that rises into the air with two balloons, and then hovers.</summary>
public class FloatWithBalloonState : AbstractTottleState
{
    // Duration of the figure's ascent, in seconds per unit.
    const float SecondsPerUnit = 1.5f;

    // Amplitude of the figure's vertical movement while it hovers, in units.
    const float HoverAmplitude = .1f;

    FloatState state;
    Vector3 startPoint;
    Vector3 floatPoint;
    float timeToReachFloatPoint;

    // Time since the figure began to rise or to hover, in seconds.
    float currentTIme;
    Quaternion startRotation;
    Quaternion targetRotation;
    BalloonHoldingBehavior? balloonHolder;

    public enum FloatState
    {
        Raising,
        Hovering,
    }

    protected override void HandleEnter()
    {
        balloonHolder = Balloons.RequireBalloonHolder<BalloonHoldingBehavior>(tottle);
        startPoint = tottle.Transform.Position;
        // A figure that cannot float keeps its position.
        floatPoint = startPoint;
        if (balloonHolder is null)
        {
            returnState = Balloons.CreateStateWithoutBalloons(tottle);
            return;
        }
        Balloons.LookSurprisedAtCamera(tottle);
        floatPoint = FloatPlace.FindFree(tottle, tottle.groundLevel + balloonHolder.floatHeight, FindOccupiedXs());
        timeToReachFloatPoint = SecondsPerUnit * Vector3.Distance(startPoint, floatPoint);
        startRotation = tottle.Transform.Rotation;
        targetRotation = Balloons.GetRotationToCamera(tottle);
        animator.IsSitting = true;
        animator.IsIdle = true;
    }

    protected override void HandleUpdate(float deltaTime)
    {
        if (state == FloatState.Hovering) Hover(deltaTime);
        else Rise(deltaTime);
    }

    protected override void HandleExit()
    {
        tottle.Transform.Position = tottle.Transform.Position with { Z = floatPoint.Z };
        animator.IsSitting = false;
    }

    protected override void HandleDragBegin(PointerEvent? pointer) => ExitWith(balloonHolder.NewDraggingState());

    protected override void HandleItemDraggedOn(PointerEvent? pointer, float eventValue) => LiftArm(GetHand(eventValue), 1);

    void Rise(float deltaTime)
    {
        float progress = timeToReachFloatPoint > 0 ? currentTIme / timeToReachFloatPoint : 1;
        tottle.Transform.SetPose(Blend.Lerp(startPoint, floatPoint, progress), Blend.Lerp(startRotation, targetRotation, progress));
        currentTIme += deltaTime;
        if (currentTIme < timeToReachFloatPoint) return;
        BeginHovering();
    }

    void BeginHovering()
    {
        tottle.Transform.Position = floatPoint;
        state = FloatState.Hovering;
        currentTIme = 0;
    }

    void Hover(float deltaTime)
    {
        tottle.Transform.Position = tottle.Transform.Position with { Y = floatPoint.Y + MathF.Sin(currentTIme) * HoverAmplitude };
        currentTIme += deltaTime;
    }

    // Returns the X coordinates at which other figures float, in world space.
    List<float> FindOccupiedXs()
    {
        List<float> occupiedXs = [];
        foreach (var otherTottle in Scenes.FindAll<MobbiTottle>())
            if (otherTottle.CurrentState is FloatWithBalloonState other && other != this) occupiedXs.Add(other.floatPoint.X);
        return occupiedXs;
    }
}

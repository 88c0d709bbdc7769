namespace Mobbi.Tottle.States;

/// <summary>State of a figure that rises with two balloons and then hovers.</summary>
public class FloatWithBalloonState : AbstractTottleState
{
    // Duration of the figure's ascent, in seconds per unit.
    const float SecondsPerUnit = 1.5f;

    // Amplitude of the figure's vertical movement while it hovers, in units.
    const float HoverAmplitude = .1f;

    // Minimum distance between a floating figure and the left and right edges of the screen, in units.
    const float ScreenMargin = .5f;

    // Minimum horizontal distance between floating figures, in units.
    const float MinSpacing = .9f;

    FloatState state;
    Vector3 startPoint;
    Vector3 floatPoint;
    float timeToReachFloatPoint;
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
        floatPoint = tottle.Transform.Position;
        startPoint = floatPoint;
        if (balloonHolder is null)
        {
            returnState = Balloons.CreateStateWithoutBalloons(tottle);
            return;
        }
        Balloons.LookSurprisedAtCamera(tottle);
        floatPoint = FindFloatPoint(tottle.groundLevel + balloonHolder.floatHeight);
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
        tottle.Transform.Position = floatPoint;
        state = FloatState.Hovering;
        currentTIme = 0;
    }

    void Hover(float deltaTime)
    {
        tottle.Transform.Position = tottle.Transform.Position with { Y = floatPoint.Y + MathF.Sin(currentTIme) * HoverAmplitude };
        currentTIme += deltaTime;
    }

    // Returns the nearest point at which the figure can float: on the screen, in its drag plane, and with the minimum distance from all
    // other floating figures.
    Vector3 FindFloatPoint(float height)
    {
        var camera = Camera.GetCameraOf(tottle);
        var point = camera.ClampToView(startPoint with { Y = height, Z = tottle.DraggingPlane.GetDepth() }, ScreenMargin);
        var occupiedXs = FindOccupiedXs();
        float stepToCentre = MathF.CopySign(MinSpacing, camera.Transform.Position.X - point.X);
        while (occupiedXs.Exists(x => MathF.Abs(x - point.X) < MinSpacing)) point.X += stepToCentre;
        return point;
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

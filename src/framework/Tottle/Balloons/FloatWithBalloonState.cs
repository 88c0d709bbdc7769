namespace Mobbi.Tottle.States;

/// <summary>Rises under two balloons, and hovers there.</summary>
public class FloatWithBalloonState : AbstractTottleState
{
    // Seconds for each unit on the way up, and how far it bobs at the top.
    const float SecondsPerUnit = 1.5f;
    const float Bob = .1f;

    // How far it stays from the edge of the picture, and from others who float.
    const float ScreenMargin = .5f;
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
        balloonHolder = Balloons.HolderOf<BalloonHoldingBehavior>(tottle);
        floatPoint = tottle.Transform.Position;
        startPoint = floatPoint;
        if (balloonHolder is null)
        {
            returnState = Balloons.GetDown(tottle);
            return;
        }
        Balloons.Marvel(tottle);
        // Nearer to the viewer, the picture is less wide.
        var camera = Camera.For(tottle);
        floatPoint = camera.ClampToView(
            startPoint with { Y = tottle.groundLevel + balloonHolder.floatHeight, Z = tottle.DraggingPlane.Depth() }, ScreenMargin);
        // Others may still be on their way up.
        List<float> taken = [.. Scenes.FindAll<MobbiTottle>().Select(static one => one.CurrentState).OfType<FloatWithBalloonState>()
            .Where(other => other != this).Select(static other => other.floatPoint.X)];
        float sideOffset = MathF.CopySign(MinSpacing, camera.Transform.Position.X - floatPoint.X);
        while (taken.Exists(x => MathF.Abs(x - floatPoint.X) < MinSpacing)) floatPoint.X += sideOffset;
        timeToReachFloatPoint = SecondsPerUnit * Vector3.Distance(startPoint, floatPoint);
        startRotation = tottle.Transform.Rotation;
        targetRotation = Balloons.RotationToCamera(tottle);
        animator.IsSitting = true;
        animator.IsIdle = true;
    }

    protected override void HandleUpdate(float deltaTime)
    {
        if (state == FloatState.Hovering)
        {
            tottle.Transform.Position = tottle.Transform.Position with { Y = floatPoint.Y + MathF.Sin(currentTIme) * Bob };
            currentTIme += deltaTime;
            return;
        }
        float progress = timeToReachFloatPoint > 0 ? currentTIme / timeToReachFloatPoint : 1;
        tottle.Transform.SetPose(Blend.Lerp(startPoint, floatPoint, progress), Blend.Lerp(startRotation, targetRotation, progress));
        currentTIme += deltaTime;
        if (currentTIme < timeToReachFloatPoint) return;
        tottle.Transform.Position = floatPoint;
        state = FloatState.Hovering;
        currentTIme = 0;
    }

    protected override void HandleExit()
    {
        tottle.Transform.Position = tottle.Transform.Position with { Z = floatPoint.Z };
        animator.IsSitting = false;
    }

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(balloonHolder.NewDraggingState());

    protected override void HandleItemDraggedOn(PointerEvent? touchData, float eventValue) => LiftArm(eventValue, 1);
}

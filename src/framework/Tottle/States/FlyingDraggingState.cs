namespace Mobbi.Tottle.States;

/// <summary>Glides after the finger, head first, but never straight up or down.</summary>
public class FlyingDraggingState : DraggingState
{
    // Within this distance of the finger, it does not turn toward it.
    const float minDragPositionDistance = .42f;

    const float GlideTime = .22f;
    const float TurnFactor = .08f;

    /// <summary>How far from straight up it may fly: at least, and at most, in degrees.</summary>
    protected Vector2 minMaxAngle = new(40, 130);

    protected override void UpdateInAir()
    {
        animator.WalkingSpeed = MathF.Min(MathF.Abs(dragVelocity.X), 1) * 2 + .5f;
        animator.IsInAir = true;
        animator.IsIdle = false;
        tottle.head.CanLookAround = false;
    }

    protected override void UpdateWithDragVelocity()
    {
        TryDetachTottle();
        animator.IsSitting = false;
        if (IsLow) UpdateOnGround();
        else UpdateInAir();
        var body = tottle.Transform;
        var offset = dragPosition - body.Position;
        bool isNear = new Vector2(offset.X, offset.Y).Length() < minDragPositionDistance;
        var rotation = isNear ? tottle.GetInAirDragRotation() : Angle.LookRotation(LimitTilt(offset));
        SetPose(Smooth.Damp(body.Position, dragPosition, ref positionVelocity, GlideTime), Blend.Lerp(body.Rotation, rotation, TurnFactor));
    }

    // When the finger stops, it glides on until it is there.
    protected override void UpdateWithZeroDragVelocity() => UpdateWithDragVelocity();

    protected override void HandleDragEnd(PointerEvent? touchData)
    {
        animator.WalkingSpeed = 0;
        animator.IsIdle = true;
        if (tottle.IsAttached || !mainCam.IsAlive())
        {
            returnState = new IdleState();
            return;
        }
        FinishDrag(touchData);
        var (position, _) = tottle.ModifyDragPositionAndRotation(dragPosition, Quaternion.Identity);
        returnState = new FlyingTurnToObjectState(mainCam.Transform, position, positionVelocity);
    }

    Vector3 LimitTilt(Vector3 direction)
    {
        float fromUp = Angle.Between(direction, Vector3.UnitY);
        float limit = Math.Clamp(fromUp, minMaxAngle.X, minMaxAngle.Y);
        if (fromUp == limit) return direction;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(limit));
        return new(direction.X >= 0 ? sin : -sin, cos, 0);
    }
}

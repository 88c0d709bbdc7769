namespace Mobbi.Tottle.States;

/// <summary>State in which a flying figure is dragged. It glides head first towards the pointer, within a range of angles.</summary>
public class FlyingDraggingState : DraggingState
{
    // Distance from the pointer, in units, below which the flying figure does not turn towards it.
    const float minDragPositionDistance = .42f;

    // Smoothing time for the movement of the flying figure towards the pointer, in seconds.
    const float GlideTime = .22f;

    // Rotation speed of the flying figure, as the fraction of the remaining angle per frame.
    const float TurnFactor = .08f;

    // Value of the animator's walking speed for a flying figure that does not move sideways.
    const float MinFlightSpeed = .5f;

    // Increase of the animator's walking speed for a figure that flies sideways at full speed.
    const float SidewaysFlightSpeed = 2;

    /// <summary>Minimum (X) and maximum (Y) angle between the flight direction and the upward direction, in degrees.</summary>
    protected Vector2 minMaxAngle = new(40, 130);

    protected override void UpdateInAir()
    {
        float speed = MathF.Min(MathF.Abs(dragVelocity.X), 1) * SidewaysFlightSpeed + MinFlightSpeed;
        Animate(speed, isInAir: true, isIdle: false);
        tottle.CanLookAround = false;
    }

    protected override void UpdateWithDragVelocity()
    {
        UpdateUnattached();
        var body = tottle.Transform;
        var offset = dragPosition - body.Position;
        bool isNear = new Vector2(offset.X, offset.Y).Length() < minDragPositionDistance;
        var rotation = isNear ? tottle.GetInAirDragRotation() : Angle.LookRotation(LimitTilt(offset));
        var position = Smooth.Damp(body.Position, dragPosition, ref positionVelocity, GlideTime);
        SetPose(position, Blend.Lerp(body.Rotation, rotation, TurnFactor));
    }

    // When the pointer stops, the figure glides on until it has arrived there.
    protected override void UpdateWithZeroDragVelocity() => UpdateWithDragVelocity();

    protected override void HandleDragEnd(PointerEvent? pointer)
    {
        animator.WalkingSpeed = 0;
        animator.IsIdle = true;
        if (tottle.IsAttached || !mainCam.IsAlive())
        {
            returnState = new IdleState();
            return;
        }
        UpdateReleasePosition(pointer);
        var (position, _) = tottle.ModifyDragPositionAndRotation(dragPosition, Quaternion.Identity);
        returnState = new FlyingTurnToObjectState(mainCam.Transform, position, positionVelocity);
    }

    Vector3 LimitTilt(Vector3 direction)
    {
        float angleFromUp = Angle.Between(direction, Vector3.UnitY);
        float clampedAngle = Math.Clamp(angleFromUp, minMaxAngle.X, minMaxAngle.Y);
        if (angleFromUp == clampedAngle) return direction;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(clampedAngle));
        return new(direction.X >= 0 ? sin : -sin, cos, 0);
    }
}

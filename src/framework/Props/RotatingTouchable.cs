namespace Mobbi.Props;

/// <summary>Object that the player can rotate around one axis by dragging. It spins freely after a flick or a tap.</summary>
public class RotatingTouchable : AbstractTouchable
{
    // Rotation of the object per unit by which the pointer moves, in degrees.
    const float angleDragMultiplier = 35;

    // Rotation speed below which a free spin of the object ends, in degrees per frame.
    const float MinSpeed = .1f;

    /// <summary>Damping of the free spin: the fraction of the object's angular velocity that remains after each frame.</summary>
    public float angularFriction = .95f;

    /// <summary>Initial angular velocity of the object's free spin after a tap, in degrees per frame.</summary>
    public float tapSpinVelocity = 5;

    /// <summary>Maximum angular velocity of the object's free spin, in degrees per frame.</summary>
    public float maxVelocity = 20;

    /// <summary>
    /// Angular velocity of the object after a flick, in degrees per frame, for each world unit per frame that the pointer moved.
    /// </summary>
    public float rotationBoost = 25;

    /// <summary>Whether the object continues to spin after it is released or tapped.</summary>
    public bool allowFreeRotation = true;

    public Axis rotationAxis = Axis.Y;

    Vector3 previousDragPosition;
    Vector3 eulerRotation;
    Vector2 velocity;
    Plane draggingPlane;

    /// <summary>Whether the object is spinning freely, without being dragged.</summary>
    protected bool IsRotatingFreely { get; set; }

    /// <summary>
    /// Angular velocity of the free spin around the y axis, in degrees per frame. During a drag, this is the horizontal movement of the
    /// pointer instead, in world units per frame.
    /// </summary>
    protected float velocityX => velocity.X;

    /// <summary>Raised when the object's free spin has come to rest.</summary>
    public event Action<AbstractTouchable>? OnFreeRotationEnd;

    /// <summary>Raised each time the object is rotated, with the angle of this step in degrees.</summary>
    public event Action<AbstractTouchable, float>? OnRotate;

    public enum Axis
    {
        X,
        Y,
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        eulerRotation = Transform.LocalEulerAngles;
        draggingPlane = DragPlane.CreateThrough(Transform.Position);
    }

    protected override void HandleDragBegin(PointerEvent pointer)
    {
        previousDragPosition = draggingPlane.GetPointUnder(pointer, Camera.Main) ?? Transform.Position;
        IsRotatingFreely = false;
        velocity = default;
    }

    protected override void HandleDragUpdate(PointerEvent pointer)
    {
        if (draggingPlane.GetPointUnder(pointer, Camera.Main) is not { } point) return;
        velocity = new(previousDragPosition.X - point.X, point.Y - previousDragPosition.Y);
        Rotate(velocity.X * angleDragMultiplier, velocity.Y * angleDragMultiplier);
        previousDragPosition = point;
    }

    protected override void HandleDragEnd(PointerEvent pointer) => Spin(velocity * rotationBoost);

    protected override void HandleTap() => Spin(new(tapSpinVelocity));

    void Spin(Vector2 newVelocity)
    {
        IsRotatingFreely = true;
        velocity = Vector2.Clamp(newVelocity, new(-maxVelocity), new(maxVelocity));
    }

    protected override void OnLateUpdate()
    {
        IsRotatingFreely &= allowFreeRotation;
        if (!IsRotatingFreely) return;
        Rotate(velocity.X, velocity.Y);
        velocity *= angularFriction;
        float speed = MathF.Abs(SelectForAxis(velocity.X, velocity.Y));
        if (speed >= MinSpeed) return;
        IsRotatingFreely = false;
        OnFreeRotationEnd?.Invoke(this);
    }

    public virtual void Rotate(float degrees)
    {
        if (rotationAxis == Axis.Y) eulerRotation.Y += degrees;
        else eulerRotation.X += degrees;
        Transform.LocalEulerAngles = eulerRotation;
        OnRotate?.Invoke(this, degrees);
    }

    /// <summary>Rotates the object around its rotation axis. Only one of the angles is used: the one for this axis.</summary>
    public virtual void Rotate(float xDegrees, float yDegrees) => Rotate(SelectForAxis(xDegrees, yDegrees));

    // A horizontal movement rotates the object around the y axis, and a vertical movement around the x axis.
    float SelectForAxis(float horizontal, float vertical) => rotationAxis == Axis.Y ? horizontal : vertical;
}

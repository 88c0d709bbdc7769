namespace Mobbi.Props;

/// <summary>Object that rotates around one axis. It can be dragged, and continues to spin after a flick or a tap.</summary>
public class RotatingTouchable : AbstractTouchable
{
    // Rotation per unit of pointer movement, in degrees.
    const float angleDragMultiplier = 35;

    // Speed at which the rotation ends, in degrees per frame.
    const float MinVelocity = .1f;

    /// <summary>Fraction of the speed that remains after each frame.</summary>
    public float angularFriction = .95f;

    /// <summary>Speed after a tap, in degrees per frame.</summary>
    public float tapSpinVelocity = 5;

    /// <summary>Maximum speed in degrees per frame.</summary>
    public float maxVelocity = 20;

    /// <summary>Factor by which the speed of the pointer is converted to the speed after a flick.</summary>
    public float rotationBoost = 25;

    /// <summary>Whether the object continues to spin after it has been released.</summary>
    public bool allowFreeRotation = true;

    public Axis rotationAxis = Axis.Y;

    Vector3 previousDragPosition;
    Vector3 eulerRotation;
    float velocityX;
    float velocityY;
    Plane draggingPlane;

    /// <summary>Whether the object is spinning without being dragged.</summary>
    protected bool IsRotatingFreely { get; set; }

    /// <summary>Speed around the Y axis in degrees per frame. During a drag, the movement of the pointer in units per frame.</summary>
    protected float HorizontalVelocity => velocityX;

    /// <summary>Raised when a free rotation has come to rest.</summary>
    public event Action<AbstractTouchable>? OnFreeRotationEnd;

    /// <summary>Raised for each rotation step, with the angle in degrees.</summary>
    public event Action<AbstractTouchable, float>? OnRotate;

    public enum Axis
    {
        X,
        Y,
    }

    public virtual void Rotate(float degrees)
    {
        if (rotationAxis == Axis.Y) eulerRotation.Y += degrees;
        else eulerRotation.X += degrees;
        Transform.LocalEulerAngles = eulerRotation;
        OnRotate?.Invoke(this, degrees);
    }

    /// <summary>Rotates the object by the angle that applies to its axis.</summary>
    public virtual void Rotate(float xDegrees, float yDegrees) => Rotate(rotationAxis == Axis.Y ? xDegrees : yDegrees);

    protected override void OnCreated()
    {
        base.OnCreated();
        eulerRotation = Transform.LocalEulerAngles;
        draggingPlane = DragPlane.CreateThrough(Transform.Position);
    }

    protected override void OnLateUpdate()
    {
        IsRotatingFreely &= allowFreeRotation;
        if (!IsRotatingFreely) return;
        Rotate(velocityX, velocityY);
        velocityX *= angularFriction;
        velocityY *= angularFriction;
        if (MathF.Abs(rotationAxis == Axis.Y ? velocityX : velocityY) >= MinVelocity) return;
        IsRotatingFreely = false;
        OnFreeRotationEnd?.Invoke(this);
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        previousDragPosition = draggingPlane.GetPointUnder(eventData, Camera.Main) ?? Transform.Position;
        IsRotatingFreely = false;
        velocityX = 0;
        velocityY = 0;
    }

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        if (draggingPlane.GetPointUnder(eventData, Camera.Main) is not { } point) return;
        velocityX = previousDragPosition.X - point.X;
        velocityY = point.Y - previousDragPosition.Y;
        Rotate(velocityX * angleDragMultiplier, velocityY * angleDragMultiplier);
        previousDragPosition = point;
    }

    protected override void HandleDragEnd(PointerEvent eventData) => Spin(velocityX * rotationBoost, velocityY * rotationBoost);

    protected override void HandleTap() => Spin(tapSpinVelocity, tapSpinVelocity);

    void Spin(float x, float y)
    {
        IsRotatingFreely = true;
        velocityX = Math.Clamp(x, -maxVelocity, maxVelocity);
        velocityY = Math.Clamp(y, -maxVelocity, maxVelocity);
    }
}

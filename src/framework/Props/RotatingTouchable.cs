namespace Mobbi.Props;

/// <summary>Something that turns about one axis: a finger drags it round, and it spins on from a flick or a tap.</summary>
public class RotatingTouchable : AbstractTouchable
{
    // Degrees for each unit that the finger moves.
    const float angleDragMultiplier = 35;

    // Degrees in a frame at which it stands still.
    const float MinVelocity = .1f;

    /// <summary>The share of its speed that it keeps from one frame to the next.</summary>
    public float angularFriction = .95f;

    /// <summary>What a tap does: degrees in a frame.</summary>
    public float tapSpinVelocity = 5;

    /// <summary>Degrees in a frame at most.</summary>
    public float maxVelocity = 20;

    /// <summary>How much of a flick becomes speed.</summary>
    public float rotationBoost = 25;

    /// <summary>Off, it stands still as soon as it is let go.</summary>
    public bool allowFreeRotation = true;

    public Axis rotationAxis = Axis.Y;

    Vector3 previousDragPosition;
    Vector3 eulerRotation;
    float velocityX;
    float velocityY;
    Plane draggingPlane;

    /// <summary>It spins on though nobody holds it.</summary>
    protected bool IsRotatingFreely { get; set; }

    /// <summary>How fast it turns about the upright axis, in degrees a frame; while a finger has it, the units that this moves.</summary>
    protected float HorizontalVelocity => velocityX;

    /// <summary>It has come to rest by itself.</summary>
    public event Action<AbstractTouchable>? OnFreeRotationEnd;

    /// <summary>Told for each turn, with its degrees.</summary>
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
        Transform.LocalAngles = eulerRotation;
        OnRotate?.Invoke(this, degrees);
    }

    /// <summary>Takes the one of the two that is meant for its axis.</summary>
    public virtual void Rotate(float xDegrees, float yDegrees) => Rotate(rotationAxis == Axis.Y ? xDegrees : yDegrees);

    protected override void OnCreated()
    {
        base.OnCreated();
        eulerRotation = Transform.LocalAngles;
        draggingPlane = DragPlane.Through(Transform.Position);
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
        previousDragPosition = draggingPlane.PointUnder(eventData, Camera.Main) ?? Transform.Position;
        IsRotatingFreely = false;
        velocityX = 0;
        velocityY = 0;
    }

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        if (draggingPlane.PointUnder(eventData, Camera.Main) is not { } point) return;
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

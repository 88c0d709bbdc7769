namespace Mobbi.Cars;

/// <summary>Scrubbing brush that the player drags over a car. When released, it returns to its place above the bucket.</summary>
public sealed class CarWashBrush : Component
{
    /// <summary>Maximum emission rate of the brush's foam, in particles per second.</summary>
    const float SudsRate = 60;

    /// <summary>Time for the brush's foam to fade out after the last movement, in seconds.</summary>
    const float SudsTime = 2;

    /// <summary>Minimum height of the brush during a drag, in units.</summary>
    public float floorLevel;

    public ParticleSystem sudParticles = null!;

    /// <summary>Waypoint on the released brush's way back to the bucket.</summary>
    public Transform returnTransform = null!;

    public DraggableItem draggable = null!;

    /// <summary>Car to scrub with the brush, or null if there is none.</summary>
    CarWashCar? car;

    /// <summary>Bounds of the car to scrub, in world space.</summary>
    Bounds scrubBounds;

    Vector3 originalPosition;
    Quaternion originalRotation;

    /// <summary>
    /// Remaining time for which the brush foams, in seconds. Each movement of the brush resets it to <see cref="SudsTime"/>.
    /// </summary>
    float remainingSudsTime;

    bool canWobble = true;

    public event Action? OnStartWipe;
    public event Action? OnEndWipe;
    public event Action? OnTap;

    /// <summary>Sets the car to scrub, or null for none, and returns the brush to its place.</summary>
    public void SetCar(CarWashCar? next)
    {
        car = next;
        if (car is not null) scrubBounds = car.top.GetBounds();
        ResetBrush();
    }

    /// <summary>Cancels the drag, and returns the brush to its place.</summary>
    public void ResetBrush()
    {
        draggable.CancelDrag();
        Tweening.Kill(Transform);
        canWobble = true;
        Transform.RotateTo(originalRotation, seconds: .4f);
        if (Transform.Position == originalPosition) return;
        Transform.MoveTo(returnTransform.Position, seconds: .3f).WhenDone(() => Transform.MoveTo(originalPosition, seconds: .2f));
    }

    /// <summary>Bobs the brush up and down, to prompt the player.</summary>
    public void WobbleAnimation()
    {
        if (!canWobble || draggable.IsDragging) return;
        canWobble = false;
        Transform.PunchPosition(new(0, 1, 0), seconds: 1, vibrato: 6, elasticity: 0).WhenDone(() => canWobble = true);
    }

    protected override void OnCreated()
    {
        draggable.OnDragBegin += _ => HandleDragBegin();
        draggable.OnDragUpdate += HandleDragUpdate;
        draggable.OnDragEnd += _ => HandleDragEnd();
        draggable.OnTap += _ => OnTap?.Invoke();
    }

    protected override void OnStarted()
    {
        originalPosition = Transform.Position;
        originalRotation = Transform.Rotation;
    }

    protected override void OnUpdate()
    {
        remainingSudsTime = MathF.Max(remainingSudsTime - Time.Delta, 0);
        sudParticles.Rate = SudsRate * remainingSudsTime / SudsTime;
    }

    void HandleDragBegin()
    {
        Tweening.Kill(Transform);
        OnStartWipe?.Invoke();
    }

    void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        position.Y = MathF.Max(position.Y, floorLevel);
        // The brush stays in front of the car.
        if (car is not null) position.Z = MathF.Min(position.Z, scrubBounds.Min.Z);
        remainingSudsTime = SudsTime;
        sudParticles.Play();
        if (IsInCarBounds(position)) car?.top.HandleDragUpdate(pointer);
        Transform.SetPose(position, rotation);
    }

    void HandleDragEnd()
    {
        OnEndWipe?.Invoke();
        ResetBrush();
    }

    bool IsInCarBounds(Vector3 position) =>
        car is not null && position.X > scrubBounds.Min.X && position.X < scrubBounds.Max.X && position.Y < scrubBounds.Max.Y;
}

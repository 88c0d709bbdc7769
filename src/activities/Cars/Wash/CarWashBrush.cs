namespace Mobbi.Cars;

/// <summary>Scrubs the car over which it is dragged, and goes back to its rack by itself.</summary>
public sealed class CarWashBrush : Component
{
    /// <summary>Dabs a second when it has just moved, and the seconds until none come any more.⧉2</summary>
    const float SudsRate = 60;
    const float SudsTime = 2;

    /// <summary>The lowest height at which it is dragged.</summary>
    public float floorLevel;

    public ParticleSystem sudParticles = null!;

    /// <summary>It goes home by way of this.</summary>
    public Transform returnTransform = null!;

    public DraggableItem draggable = null!;

    CarWashCar? car;
    Bounds scrubBounds;
    Vector3 originalPosition;
    Quaternion originalRotation;
    float sudsLeft;
    bool canWobble = true;

    public event Action? OnStartWipe, OnEndWipe, OnTap;

    /// <summary>From now on it scrubs this one, or none.</summary>
    public void SetCar(CarWashCar? next)
    {
        car = next;
        if (car is not null) scrubBounds = car.top.GetBounds();
        ResetBrush();
    }

    public void ResetBrush()
    {
        draggable.CancelDrag();
        Tweening.Kill(Transform);
        canWobble = true;
        Transform.RotateTo(originalRotation, .4f);
        if (Transform.Position != originalPosition)
            Transform.MoveTo(returnTransform.Position, .3f).WhenDone(() => Transform.MoveTo(originalPosition, .2f));
    }

    public void WobbleAnimation()
    {
        if (!canWobble || draggable.IsDragging) return;
        canWobble = false;
        Transform.Punch(new(0, 1, 0), 1, vibrato: 6, elasticity: 0).WhenDone(() => canWobble = true);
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
        sudsLeft = MathF.Max(sudsLeft - Time.Delta, 0);
        sudParticles.Rate = SudsRate * sudsLeft / SudsTime;
    }

    void HandleDragBegin()
    {
        Tweening.Kill(Transform);
        OnStartWipe?.Invoke();
    }

    void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        position.Y = MathF.Max(position.Y, floorLevel);
        if (car is not null) position.Z = MathF.Min(position.Z, scrubBounds.Min.Z);
        sudsLeft = SudsTime;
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

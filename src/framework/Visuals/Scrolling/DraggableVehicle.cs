namespace Mobbi;

/// <summary>
/// Base class for vehicles that stay on the screen while the scenery scrolls past. The player can drag the vehicle within an area, and
/// <see cref="DriveTo"/> makes it drive by itself.
/// </summary>
/// <example section="Vehicles and rides" seen="SchoolDays/Bus">Derive from it</example>
public abstract class DraggableVehicle : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin, IDragEnd
{
    // Smoothing time for the movement of the vehicle when it is dragged up the screen, in seconds.
    const float UpSmoothTime = .5f;

    // Smoothing time for the movement of the vehicle when it is dragged in other directions, in seconds.
    const float DefaultSmoothTime = .325f;

    // Value of the animator parameter "dragDirection" while the vehicle is not dragged.
    const float DefaultDragDirection = .5f;

    static readonly int isDraggedId = Animator.Hash("isDragged");
    static readonly int dragDirectionId = Animator.Hash("dragDirection");

    /// <summary>
    /// Animator with the parameters "isDragged" (boolean) and "dragDirection" (number), the horizontal distance from the vehicle to its
    /// drag target.
    /// </summary>
    public Animator animator = null!;

    public SpinningWheels wheels = null!;

    PointerEvent? touchingPointer;
    Coroutine? driving;

    /// <summary>Whether the vehicle is driving by itself, after a call to <see cref="DriveTo"/>.</summary>
    public bool IsAutoDriving => driving is { IsRunning: true };

    /// <summary>Minimum corner of the drag area, in world space. Y is ignored.</summary>
    protected Vector3 MinPosition { get; private set; }

    /// <summary>Maximum corner of the drag area, in world space. Y is ignored.</summary>
    protected Vector3 MaxPosition { get; private set; }

    /// <summary>Whether the player can drag the vehicle now. By default, true unless it is driving by itself.</summary>
    protected virtual bool IsSteerable => !IsAutoDriving;

    public void SetBounds(float minX, float maxX, float minZ, float maxZ)
    {
        MinPosition = new(minX, 0, minZ);
        MaxPosition = new(maxX, 0, maxZ);
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (touchingPointer is not { IsDown: true }) touchingPointer = pointer;
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        if (pointer == touchingPointer && !pointer.IsDragging) touchingPointer = null;
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer) => HandleClick(pointer.ClickCount);

    /// <summary>Called when the vehicle is clicked.</summary>
    /// <param name="clickCount">Number of successive clicks, for instance 2 for a double click.</param>
    protected abstract void HandleClick(int clickCount);

    void IDragBegin.OnDragBegin(PointerEvent pointer)
    {
        if (pointer == touchingPointer) RunCoroutine(Follow(pointer));
    }

    IEnumerator<Wait> Follow(PointerEvent pointer)
    {
        Vector3 velocity = default;
        // The vehicle is dragged in the horizontal plane through the touched point, so that this point stays under the pointer.
        var grabPoint = DragPlane.GetGrabPoint(pointer, Transform.Position, Object.Scene.MainCamera) ?? Transform.Position;
        Plane grabPlane = new(Vector3.UnitY, -grabPoint.Y);
        var offset = Transform.Position - grabPoint;
        animator.SetBool(isDraggedId, true);
        // If the vehicle drives to a target, the drag begins when it has arrived.
        yield return Wait.Until(() => IsSteerable || pointer != touchingPointer);
        while (pointer == touchingPointer && IsSteerable)
        {
            float smoothTime = pointer.Delta.Y > 0 ? UpSmoothTime : DefaultSmoothTime;
            if (grabPlane.GetPointUnder(pointer, Object.Scene.MainCamera) is { } point) SteerTo(point + offset, ref velocity, smoothTime);
            yield return Wait.NextFrame;
        }
    }

    void SteerTo(Vector3 position, ref Vector3 velocity, float smoothTime)
    {
        var target = ClampToDragArea(position) with { Y = Transform.Position.Y };
        Transform.Position = Smooth.Damp(Transform.Position, target, ref velocity, smoothTime);
        animator.SetFloat(dragDirectionId, target.X - Transform.Position.X);
    }

    /// <summary>Clamps a position to the drag area.</summary>
    protected virtual Vector3 ClampToDragArea(Vector3 point) => Vector3.Clamp(point, MinPosition, MaxPosition);

    void IDragEnd.OnDragEnd(PointerEvent pointer)
    {
        if (pointer == touchingPointer) EndDrag();
    }

    /// <summary>Ends the current drag of the vehicle.</summary>
    protected void EndDrag()
    {
        touchingPointer = null;
        if (!animator.IsAlive()) return;
        animator.SetBool(isDraggedId, false);
        animator.SetFloat(dragDirectionId, DefaultDragDirection);
    }

    /// <summary>
    /// Makes the vehicle drive to a target in a straight line, and adopt its rotation. The target may move. Replaces an earlier target.
    /// </summary>
    /// <param name="seconds">Duration in seconds.</param>
    public void DriveTo(Transform target, float seconds, Action? onComplete = null)
    {
        var position = Transform.Position;
        var rotation = Transform.Rotation;
        Over(ref driving, seconds, progress =>
        {
            MoveTo(Vector3.Lerp(position, target.Position with { Y = position.Y }, progress));
            Transform.Rotation = Quaternion.Normalize(Quaternion.Lerp(rotation, target.Rotation, progress));
        }, onComplete);
    }

    /// <summary>Moves the vehicle to a position while it drives by itself. Override this to change how it drives.</summary>
    protected virtual void MoveTo(Vector3 position) => Transform.Position = position;

    protected override void OnDisabled() => EndDrag();
}

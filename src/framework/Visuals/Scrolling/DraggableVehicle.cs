namespace Mobbi;

/// <summary>
/// A vehicle that keeps its place in the picture while the road passes it. A finger leads it between the lanes, and play drives it to spots
/// of its own, which may move.
/// </summary>
/// <example when="Rides and drives" seen="SchoolDays/Bus">Derive from `DraggableVehicle`</example>
public abstract class DraggableVehicle : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin, IDragEnd
{
    // Seconds in which it catches up with a finger: it takes longer up the picture.
    const float UpTime = .5f;
    const float DownTime = .325f;

    static readonly int isDragged = Animator.Hash("isDragged");
    static readonly int dragDirection = Animator.Hash("dragDirection");

    /// <summary>Has the bool "isDragged", and the number "dragDirection": how far the finger is ahead.</summary>
    public Animator animator = null!;

    public SpinningWheels wheels = null!;

    PointerEvent? touchEventData;
    Coroutine? driving;

    /// <summary>Whether it is on its way to a spot of <see cref="DriveTo"/>.</summary>
    public bool IsAutoDriving => driving is { IsRunning: true };

    /// <summary>Where fingers can take it; its height does not count.</summary>
    protected Vector3 MinPosition { get; private set; }

    /// <inheritdoc cref="MinPosition"/>
    protected Vector3 MaxPosition { get; private set; }

    /// <summary>Whether it follows a finger now.</summary>
    protected virtual bool IsSteerable => !IsAutoDriving;

    public void SetBounds(float minX, float maxX, float minZ, float maxZ)
    {
        MinPosition = new(minX, 0, minZ);
        MaxPosition = new(maxX, 0, maxZ);
    }

    /// <summary>Drives there in a straight line, turning as the spot is turned. The last call counts.</summary>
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

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (touchEventData is not { IsDown: true }) touchEventData = pointer;
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        if (pointer == touchEventData && !pointer.IsDragging) touchEventData = null;
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.IsDragging) HandleClick(pointer.ClickCount);
    }

    void IDragBegin.OnDragBegin(PointerEvent pointer)
    {
        if (pointer == touchEventData) Run(Follow(pointer));
    }

    void IDragEnd.OnDragEnd(PointerEvent pointer)
    {
        if (pointer == touchEventData) LetGo();
    }

    protected override void OnDisabled() => LetGo();

    /// <param name="count">2 is a double click.</param>
    protected abstract void HandleClick(int count);

    /// <summary>The spot nearest to a point that a finger may take it to.</summary>
    protected virtual Vector3 ClampToReach(Vector3 point) => Vector3.Clamp(point, MinPosition, MaxPosition);

    /// <summary>Puts the vehicle somewhere. Vehicles override it to change where they drive.</summary>
    protected virtual void MoveTo(Vector3 position) => Transform.Position = position;

    /// <summary>As if the finger had left it.</summary>
    protected void LetGo()
    {
        touchEventData = null;
        if (!animator.IsAlive()) return;
        animator.SetBool(isDragged, false);
        animator.SetFloat(dragDirection, .5f);
    }

    IEnumerator<Wait> Follow(PointerEvent pointer)
    {
        Vector3 velocity = default;
        // Wherever the finger has taken hold of it, high up or low, it keeps that place under the finger.
        var hold = DragPlane.GrabPoint(pointer, Transform.Position, Object.Scene.MainCamera) ?? Transform.Position;
        Plane held = new(Vector3.UnitY, -hold.Y);
        var grip = Transform.Position - hold;
        animator.SetBool(isDragged, true);
        // Taken on its way to a spot, it follows as soon as it is there.
        yield return Wait.Until(() => IsSteerable || pointer != touchEventData);
        while (pointer == touchEventData && IsSteerable)
        {
            if (Object.Scene.MainCamera is { } camera
                && GeometryClasses.FindPlaneAndRayIntersectionPoint(held, camera.RayThrough(pointer.Position)) is { } point)
            {
                var target = ClampToReach(point + grip) with { Y = Transform.Position.Y };
                Transform.Position = Smooth.Damp(Transform.Position, target, ref velocity, pointer.Delta.Y > 0 ? UpTime : DownTime);
                animator.SetFloat(dragDirection, target.X - Transform.Position.X);
            }
            yield return Wait.Frame;
        }
    }
}

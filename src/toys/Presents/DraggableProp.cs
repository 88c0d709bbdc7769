using Mobbi;

namespace Toybox.Toys.Presents;

/// <summary>Prop that the player drags in a plane at a fixed depth. It only follows the first finger that touches it.</summary>
public class DraggableProp : Component, IPointerDown, IPointerUp, IDragBegin, IDrag, IFollowsPointer
{
    /// <summary>World z coordinate of the plane in which the prop is dragged.</summary>
    public float dragZPos;

    /// <summary>Touch that currently holds the prop, or null. Other touches are ignored meanwhile.</summary>
    protected PointerEvent? touchEventData;

    public bool IsHeld => touchEventData is not null;

    /// <summary>Initial position of the prop, restored by <see cref="SnapBack"/>.</summary>
    public Vector3 InitPosition { get; private set; }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        // The pointer may have been released without an event.
        if (touchEventData is not { IsDown: true }) touchEventData = pointer;
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        if (pointer == touchEventData) touchEventData = null;
    }

    public virtual void OnDragBegin(PointerEvent pointer) { }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        var plane = DragPlane.CreateThrough(new(0, 0, dragZPos));
        if (plane.GetPointUnder(pointer, Camera.GetCameraOf(this)) is { } position) Transform.Position = position;
    }

    public virtual void SnapBack()
    {
        Transform.Parent = null;
        Transform.SetPose(InitPosition, Quaternion.Identity);
    }

    /// <summary>Demonstrates the prop by playing its effect without a touch.</summary>
    public virtual void Demonstrate() { }

    protected override void OnStarted() => InitPosition = Transform.Position;
}

using Mobbi;

namespace Toybox.Toys.Presents;

/// <summary>Something that the first finger on it carries about, at one depth.</summary>
public class DraggableProp : Component, IPointerDown, IPointerUp, IDragBegin, IDrag
{
    /// <summary>The depth at which it is carried.</summary>
    public float dragZPos;

    /// <summary>The finger that has it.</summary>
    protected PointerEvent? touchEventData;

    public bool IsDragged => touchEventData is not null;

    /// <summary>Where it stood at first, and goes back to.</summary>
    public Vector3 InitPosition { get; private set; }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        // One that was lifted without a word holds nothing.
        if (touchEventData is not { IsDown: true }) touchEventData = pointer;
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        if (pointer == touchEventData) touchEventData = null;
    }

    public virtual void OnDragBegin(PointerEvent pointer) { }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (pointer == touchEventData)
            Transform.Position = DragPlane.Through(new(0, 0, dragZPos)).PointUnder(pointer, Camera.For(this)) ?? Transform.Position;
    }

    public virtual void SnapBack()
    {
        Transform.Parent = null;
        Transform.SetPose(InitPosition, Quaternion.Identity);
    }

    /// <summary>Shows by itself what it can do.</summary>
    public virtual void DelightTriggered() { }

    protected override void OnStarted() => InitPosition = Transform.Position;
}

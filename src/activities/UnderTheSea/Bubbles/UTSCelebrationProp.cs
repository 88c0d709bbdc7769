namespace Mobbi.UnderTheSea;

/// <summary>A prop that the first finger on it carries about.</summary>
public class UTSCelebrationProp : Component, IPointerDown, IPointerUp, IDragBegin, IDrag
{
    /// <summary>The depth at which it is carried.</summary>
    public float dragZPos;

    PointerEvent? touchEventData;
    Vector3 initPosition;

    public bool IsDragged => touchEventData is not null;

    public virtual void OnPointerDown(PointerEvent finger) => touchEventData ??= finger;

    public virtual void OnPointerUp(PointerEvent finger)
    {
        if (finger == touchEventData) touchEventData = null;
    }

    public virtual void OnDragBegin(PointerEvent finger) { }

    public virtual void OnDrag(PointerEvent finger)
    {
        if (finger == touchEventData) Transform.Position = finger.PointOn(DragPlane.Through(new(0, 0, dragZPos)));
    }

    public virtual void SnapBack()
    {
        Transform.Parent = null;
        Transform.SetPose(initPosition, Quaternion.Identity);
    }

    /// <summary>Shows by itself what it can do.</summary>
    public virtual void DelightTriggered() { }

    protected override void OnStarted() => initPosition = Transform.Position;
}

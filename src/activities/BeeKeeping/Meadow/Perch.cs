namespace Mobbi.BeeKeeping;

/// <summary>Base class for objects that the bee can land on. They cannot be dragged: a drag that starts on them steers the bee.</summary>
public abstract class Perch : AbstractTouchable, IDrag
{
    bool IDragListener.CanBeDragged => false;

    void IDrag.OnDrag(PointerEvent pointer)
    {
        // A shorter drag is a tap with a finger that slips.
        if (pointer.IsDeliberateDrag()) Pointers.Transfer(pointer, SceneController_BFLY.Instance.beeNavigationController.Object);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        IsDraggable = false;
    }
}

namespace Mobbi.BeeKeeping;

/// <summary>Base class for objects that the bee can land on. They cannot be dragged: a drag that starts on them steers the bee.</summary>
public abstract class Perch : AbstractTouchable, IDragBegin
{
    bool IDragListener.CanBeDragged => false;

    void IDragBegin.OnDragBegin(PointerEvent pointer) =>
        Pointers.Transfer(pointer, SceneController_BFLY.Instance.beeNavigationController.Object);

    protected override void OnCreated()
    {
        base.OnCreated();
        IsDraggable = false;
    }
}

namespace Mobbi.BeeKeeping;

/// <summary>Base class for objects on which the bee can land. They are not draggable: a drag that starts on them leads the bee.</summary>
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

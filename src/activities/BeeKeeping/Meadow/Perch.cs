namespace Mobbi.BeeKeeping;

/// <summary>Where the bee can land. It stays where it is: a drag leads the bee, wherever it begins.</summary>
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

namespace Mobbi.TrainSetGo;

/// <summary>A slot of a shelf that does not scroll: whichever way a finger pulls, the brick comes out.</summary>
public sealed class BrickSlot : ToySlot, IDragBegin, IDrag
{
    void IDragBegin.OnDragBegin(PointerEvent pointer) => DragOut(pointer);

    // From its first moment the drag is the brick's.
    void IDrag.OnDrag(PointerEvent pointer) { }

    // Those at the ends of the shelf would show more of their sides than of their fronts.
    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (Camera.Main is { } camera) shelf!.LocalRotation = Angle.LookRotation(camera.Transform.PointFromWorld(shelf.Position));
    }

    /// <summary>Nobody could build with a brick that is taken from a shelf on its way up.</summary>
    protected override Transform? CreateNewElement(PointerEvent data) =>
        cloudDispencerController is BrickBuildingUI_MKTR { IsShown: true } ? base.CreateNewElement(data) : null;
}

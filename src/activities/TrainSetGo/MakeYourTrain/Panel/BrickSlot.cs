namespace Mobbi.TrainSetGo;

/// <summary>A slot of the brick shelf. The shelf does not scroll, so a drag in any direction takes out a brick.</summary>
public sealed class BrickSlot : ToySlot, IDragBegin, IDrag
{
    void IDragBegin.OnDragBegin(PointerEvent pointer) => DragOut(pointer);

    // As soon as the drag begins, it moves the brick.
    void IDrag.OnDrag(PointerEvent pointer) { }

    // Turns the preview to the camera. At the ends of the shelf, the sides of the bricks would otherwise be more visible than their fronts.
    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (Camera.Main is not { } camera) return;
        shelf!.LocalRotation = Angle.LookRotation(camera.Transform.PointFromWorld(shelf.Position));
    }

    /// <summary>
    /// Creates the brick that is dragged out, or returns null if the shelf is closed. A brick from a closing shelf could not be used
    /// anyway.
    /// </summary>
    protected override Transform? CreateNewElement(PointerEvent data) =>
        cloudDispencerController is BrickBuildingUI_MKTR { IsShown: true } ? base.CreateNewElement(data) : null;
}

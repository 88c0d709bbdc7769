namespace Mobbi.TrainSetGo;

/// <summary>Slot in the brick shelf. The shelf does not scroll, so dragging in any direction takes out a brick.</summary>
public sealed class BrickSlot : ToySlot, IDragBegin
{
    void IDragBegin.OnDragBegin(PointerEvent pointer) => DragOut(pointer);

    // Rotates the brick's preview towards the camera. Otherwise, the slots at the ends of the shelf would show the sides of their bricks.
    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (Camera.Main is not { } camera) return;
        shelf!.LocalRotation = Angle.LookRotation(camera.Transform.PointFromWorld(shelf.Position));
    }

    /// <summary>Creates the brick for the player to drag out of the slot. Returns null if the shelf is closed or closing.</summary>
    protected override Transform? CreateNewElement(PointerEvent data) =>
        cloudDispencerController is BrickBuildingUI_MKTR { IsShown: true } ? base.CreateNewElement(data) : null;
}

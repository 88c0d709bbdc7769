using Mobbi.Props;

namespace Mobbi.TrainSetGo;

/// <summary>Something that lies ready on the platform and is carried up to the train, further back in the picture.</summary>
public abstract class WashTool : BaseProp
{
    /// <summary>Takes it from the finger.</summary>
    public void StopDragging() => CancelDrag();

    // Low in the picture its plane lies under the ground. There it slides toward the viewer, and so stays under the finger.
    protected override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation)
    {
        if (position.Y > groundLevel || Camera.Main is not { Transform.Position: var eye } || DragTarget.Y >= groundLevel)
            return (position, rotation);
        return (Vector3.Lerp(eye, DragTarget, (eye.Y - groundLevel) / (eye.Y - DragTarget.Y)), rotation);
    }
}

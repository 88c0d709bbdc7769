namespace Mobbi;

/// <summary>Keeps the camera turned to the middle of what it shows.</summary>
public class CameraGyroEffect : Component
{
    public Transform? camWrapper, camPivot;

    protected override void OnLateUpdate() => camWrapper!.LookAt(camPivot!.Position);
}

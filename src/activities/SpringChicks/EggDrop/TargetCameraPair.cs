namespace Mobbi.SpringToLife;

/// <summary>Trigger on the egg's path, and the camera pose for the section that follows it.</summary>
public sealed record TargetCameraPair(SceneObject TargetObject, CameraPose CameraPoint);

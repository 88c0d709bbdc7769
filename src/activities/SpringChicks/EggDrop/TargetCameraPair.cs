namespace Mobbi.SpringToLife;

/// <summary>Trigger on the path of the egg, with the camera pose that shows the next section of the path.</summary>
public sealed record TargetCameraPair(SceneObject TargetObject, CameraPose CameraPoint);

namespace Mobbi.SpringToLife;

/// <summary>What the egg meets on its way down, and from where its next stretch is seen.</summary>
public sealed record TargetCameraPair(SceneObject TargetObject, CameraPose CameraPoint);

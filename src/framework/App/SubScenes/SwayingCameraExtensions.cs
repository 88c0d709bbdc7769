namespace Mobbi;

/// <summary>Extension method that adds the main camera of an activity or sub-scene, which sways when the device is tilted.</summary>
static class SwayingCameraExtensions
{
    /// <summary>
    /// Adds a main camera that sways around a pivot when the device is tilted. Includes <see cref="CameraEffects"/> for shaking and
    /// zooming.
    /// </summary>
    /// <param name="toyScale"><see cref="Scene.ToyScale"/> of the scene, by which the movement is scaled.</param>
    public static Camera AddSwayingCamera(this SceneObject parent, Transform pivot, float toyScale = 1)
    {
        var sway = parent.AddChild("Camera sway");
        var camera = sway.AddChild("Camera").Add<Camera>(static camera => camera.IsMain = true);
        var gyro = sway.Add<CameraGyroEffect>();
        gyro.camWrapper = sway.Transform;
        gyro.camPivot = pivot;
        gyro.gyroEffectExtent *= toyScale;
        sway.Add<CameraEffects>().camTransform = camera.Transform;
        return camera;
    }
}

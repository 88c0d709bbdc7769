namespace Mobbi;

/// <summary>How the main camera hangs on what carries it, in an activity and in each of its places.</summary>
static class SwayingCamera
{
    /// <summary>Adds a camera that sways with the device around a pivot. <see cref="CameraEffects"/> shake it and bring it close.</summary>
    /// <param name="toySize">Of the place: in a small one it sways less far.</param>
    public static Camera AddSwayingCamera(this SceneObject carrier, Transform pivot, float toySize = 1)
    {
        var sway = carrier.AddChild("Camera sway");
        var eye = sway.AddChild("Camera").Add<Camera>(static camera => camera.IsMain = true);
        var gyro = sway.Add<CameraGyroEffect>();
        gyro.camWrapper = sway.Transform;
        gyro.camPivot = pivot;
        gyro.gyroEffectExtent *= toySize;
        sway.Add<CameraEffects>().camTransform = eye.Transform;
        return eye;
    }
}

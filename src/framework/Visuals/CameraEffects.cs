namespace Mobbi;

/// <summary>Moves the camera of a scene for a while, and brings it back to rest.</summary>
public class CameraEffects : Component
{
    const float AtRest = .0001f, Straight = .001f;

    /// <summary>Hangs below this object. At rest it lies on it.</summary>
    public Transform? camTransform;

    /// <summary>Seconds.</summary>
    public float defaultZoomSmoothTime = .5f;

    readonly RunToken camEffect = new();
    Vector3 zoomCamPositionVelocity;
    float zoomCamRotationVelocity;

    /// <summary>The one of the scene, if it has any.</summary>
    public static CameraEffects? Instance { get; private set; }

    public void ResetCamera() => Run(ResetCameraCoroutine(defaultZoomSmoothTime));

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null;
    }

    IEnumerator<Wait> ResetCameraCoroutine(float smoothTime)
    {
        var run = camEffect.Next();
        while (run.IsNewest && (camTransform!.LocalPosition.LengthSquared() > AtRest || Angle.Between(camTransform.Forward, Transform.Forward) > Straight))
        {
            camTransform.LocalPosition = Smooth.Damp(camTransform.LocalPosition, default, ref zoomCamPositionVelocity, smoothTime);
            camTransform.LocalRotation = GeometryClasses.SmoothDampRotation(camTransform.LocalRotation, Quaternion.Identity,
                ref zoomCamRotationVelocity, smoothTime);
            yield return Wait.Frame;
        }
    }
}

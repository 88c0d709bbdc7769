namespace Mobbi.TrainSetGo;

/// <summary>
/// Camera that smoothly follows a focus point and pans to keep a target, such as the train, in view. Supports camera shake.
/// </summary>
public class DynamicCamera : SceneSingleton<DynamicCamera>, ICanWarp
{
    public CameraFocusPoint targetFocusPoint = null!;

    /// <summary>Smoothing time for the next frame only, in seconds. Resets to <see cref="defaultSmoothing"/> afterwards.</summary>
    public float smoothing = .5f;

    /// <summary>Target that the camera keeps within its dead zone, in the middle of the screen. Null for none.</summary>
    public Transform? targetTransform;

    /// <summary>
    /// Width of the dead zone, as a fraction of the screen width. The camera does not pan while the target moves within the dead zone.
    /// </summary>
    public float horizontalFocusCorrectionArea = .67f;

    /// <summary>Whether the camera also pans vertically to keep the target in the dead zone.</summary>
    public bool verticalFocusCorrection;

    /// <summary>
    /// Height of the dead zone, as a fraction of the screen height. The camera does not pan while the target moves within the dead zone.
    /// </summary>
    public float verticalFocusCorrectionArea = .5f;

    /// <summary>Default smoothing time, in seconds.</summary>
    public float defaultSmoothing = .4f;

    /// <summary>Child cameras that share this camera's field of view.</summary>
    public Camera[] childrenCameras = [];

    Camera camera = null!;
    FocusFraming framing = null!;
    Coroutine? shaking;
    Vector3 camPosVelocity;
    Vector3 prevPos;
    Vector3 shakeOffset;
    float angleVelocity;
    float fovVelocity;
    float prevFieldOfView;
    Quaternion prevRotation;

    // Runs after all components that move the camera's focus point.
    protected override int Order => 100;

    protected override void OnStarted()
    {
        camera = this.Require<Camera>();
        framing = new(this, camera);
        prevPos = Transform.Position;
        prevRotation = Transform.Rotation;
        prevFieldOfView = camera.FieldOfView;
        WarpingLoopController.Instance.RegisterWarpable(this);
    }

    /// <summary>Starts a camera shake that fades out. Replaces any previous shake.</summary>
    /// <param name="magnitude">Maximum offset, in units.</param>
    /// <param name="settleDuration">Duration of the shake, in seconds.</param>
    public void Shake(float magnitude, float settleDuration) => Restart(ref shaking, ShakeAndSettle(magnitude, settleDuration));

    IEnumerator<Wait> ShakeAndSettle(float magnitude, float settleDuration)
    {
        var noise = new Noise.D3(10);
        yield return Over(settleDuration, progress =>
        {
            float strength = magnitude * (1 - Easing.Quadratic.Out(progress));
            shakeOffset = (2 * noise.Evaluate(progress * settleDuration) - Vector3.One) * strength;
        });
        shakeOffset = default;
    }

    /// <summary>Teleports the camera and its focus point by an offset, without disturbing the smoothing.</summary>
    public void Warp(Vector3 warpVector)
    {
        targetFocusPoint.Transform.Position += warpVector;
        Transform.Position += warpVector;
        prevPos += warpVector;
    }

    protected override void OnLateUpdate()
    {
        var targetPosition = framing.GetCameraPosition();
        prevPos = Smooth.Damp(prevPos, targetPosition, ref camPosVelocity, smoothing);
        prevRotation = GeometryClasses.SmoothDampRotation(prevRotation, targetFocusPoint.Transform.Rotation, ref angleVelocity, smoothing);
        prevFieldOfView = Smooth.Damp(prevFieldOfView, targetFocusPoint.fieldOfView, ref fovVelocity, smoothing);
        Transform.SetPose(prevPos + shakeOffset, prevRotation);
        camera.FieldOfView = prevFieldOfView;
        foreach (var child in childrenCameras) child.FieldOfView = prevFieldOfView;
        // Another smoothing time only applies to one frame, and has to be set again for the next.
        smoothing = defaultSmoothing;
    }
}

namespace Mobbi;

/// <summary>
/// The rig that a scene's camera hangs on. It shakes the camera, brings it close to something for a moment, and lets it go back to rest.
/// Whatever begins last has the camera.
/// </summary>
public class CameraEffects : Component
{
    // Units from its place of rest at which the camera has arrived.
    const float RestDistance = .01f;

    // Degrees to the side at which it looks straight ahead again.
    const float RestAngle = .001f;

    static CameraEffects? newest;

    /// <summary>The camera, a child of the rig.</summary>
    public Transform camTransform = null!;

    public float shakeMagnitude = 1;

    public Vector3 shakeDir = Vector3.UnitY;

    /// <summary>Seconds.</summary>
    public float shakeDuration = 2;

    /// <summary>How far the camera is away along <see cref="shakeDir"/>, over a shake from 0 to 1.</summary>
    public KeyCurve verticalShakeCurve = new((0, 0), (.04f, -.42f), (.11f, .3f), (.18f, -.2f), (.26f, .13f), (.34f, -.08f), (.43f, .04f),
        (.55f, 0));

    /// <summary>How far it is pushed back meanwhile.</summary>
    public KeyCurve zPosShakeCurve = new((0, 0), (.07f, .5f), (.3f, .16f), (.6f, 0));

    /// <summary>Seconds to come close, or back.</summary>
    public float defaultZoomSmoothTime = .5f;

    // A shake, a look at something or the way back; and a move of the place of rest, which goes on beside them.
    Coroutine? effect;
    Coroutine? offsetChange;
    Vector3 zoomCamPositionVelocity;
    float zoomCamRotationVelocity;

    // Where the camera rests.
    Vector3 cameraOffset
    {
        get;
        set
        {
            field = value;
            camTransform.Get<Camera>()?.RestPosition = value;
        }
    }

    /// <summary>Those of the main camera: each world of its own has its own.</summary>
    public static CameraEffects? Instance => Scenes.Current?.MainCamera?.GetAbove<CameraEffects>() ?? newest;

    public bool IsAtRest => Vector3.DistanceSquared(camTransform.LocalPosition, cameraOffset) <= RestDistance * RestDistance
        && Angle.Between(camTransform.Forward, Transform.Forward) <= RestAngle;

    public void ShakeCamera() => ShakeCamera(1, 1);

    public void ShakeCamera(float magnitudeMultiplier, float zoomEffectMultiplier) =>
        Restart(ref effect, ShakeCamCoroutine(magnitudeMultiplier, zoomEffectMultiplier));

    /// <summary>Looks at something from so many units away, for so many seconds. The camera nods, but never turns aside.</summary>
    public void ZoomFocus(Vector3 lookAtPos, float distance, float duration) =>
        ZoomFocus(lookAtPos, distance, duration, defaultZoomSmoothTime);

    /// <inheritdoc cref="ZoomFocus(Vector3, float, float)"/>
    public void ZoomFocus(Vector3 lookAtPos, float distance, float duration, float smoothTime) =>
        ZoomFocus(lookAtPos, distance, duration, smoothTime, defaultZoomSmoothTime);

    /// <inheritdoc cref="ZoomFocus(Vector3, float, float)"/>
    public void ZoomFocus(Vector3 lookAtPos, float distance, float duration, float smoothTime, float resetSmoothTime) =>
        Restart(ref effect, ZoomFocusCoroutine(lookAtPos, distance, duration, smoothTime, resetSmoothTime));

    /// <summary>Brings the camera back to where it rests.</summary>
    public virtual void ResetCamera() => ResetCamera(defaultZoomSmoothTime);

    /// <inheritdoc cref="ResetCamera()"/>
    public void ResetCamera(float smoothTime) => Restart(ref effect, ComeToRest(smoothTime));

    /// <summary>The same for a routine that waits until the camera is there.</summary>
    public IEnumerator<Wait> ResetCameraCoroutine(float smoothTime)
    {
        yield return Restart(ref effect, ComeToRest(smoothTime));
    }

    /// <summary>Moves the place where the camera rests.</summary>
    public void SetCameraOffset(Vector3 targetOffset, float duration) =>
        Restart(ref offsetChange, SetCameraOffsetCoroutine(targetOffset, duration));

    /// <summary>Takes back <see cref="SetCameraOffset"/>, also halfway, and brings the camera to rest.</summary>
    public void ResetCameraOffset()
    {
        offsetChange?.Stop();
        cameraOffset = default;
        ResetCamera();
    }

    /// <summary>Puts the camera between the rig and another place, once: 0 is the rig, 1 the other place.</summary>
    public void OverrideCameraCoordinates(Transform refTransform, float t)
    {
        if (t >= 1) camTransform.SetPose(refTransform.Position, refTransform.Rotation);
        else
            camTransform.SetPose(Blend.Lerp(Transform.Position, refTransform.Position, t),
                Blend.Lerp(Transform.Rotation, refTransform.Rotation, t));
    }

    protected override void OnCreated()
    {
        if (!Object.Scene.IsIsolated) newest = this;
    }

    protected override void OnStarted()
    {
        camTransform.Get<Camera>()?.RestPosition = cameraOffset;
        if (TransitionSystem.Instance.OrNull() is { } system) system.SceneChanged += ResetCamera;
    }

    protected override void OnDestroyed()
    {
        if (TransitionSystem.Instance.OrNull() is { } system) system.SceneChanged -= ResetCamera;
        if (newest == this) newest = null;
    }

    IEnumerator<Wait> ShakeCamCoroutine(float magnitudeMultiplier, float zoomEffectMultiplier)
    {
        camTransform.LocalRotation = Quaternion.Identity;
        yield return Over(shakeDuration, progress => camTransform.LocalPosition = cameraOffset
            + shakeDir * (shakeMagnitude * verticalShakeCurve.Evaluate(progress) * magnitudeMultiplier)
            - Vector3.UnitZ * (zPosShakeCurve.Evaluate(progress) * zoomEffectMultiplier));
        camTransform.LocalPosition = cameraOffset;
        camTransform.LocalRotation = Quaternion.Identity;
    }

    IEnumerator<Wait> ZoomFocusCoroutine(Vector3 lookAtPos, float distance, float duration, float smoothTime, float resetSmoothTime)
    {
        var lookDir = (lookAtPos - Transform.Position) with { X = 0 };
        var position = lookAtPos - lookDir.Normalized() * distance;
        var rotation = Angle.LookRotation(lookDir);
        // Not by shares of the time: each step goes on from where the last one has left the camera, and the way back takes the last frame.
        for (float time = 0; time < duration; time += Time.Delta)
        {
            camTransform.SetPose(Smooth.Damp(camTransform.Position, position, ref zoomCamPositionVelocity, smoothTime),
                GeometryClasses.SmoothDampRotation(camTransform.Rotation, rotation, ref zoomCamRotationVelocity, smoothTime));
            yield return Wait.Frame;
        }
        ResetCamera(resetSmoothTime);
    }

    IEnumerator<Wait> ComeToRest(float smoothTime)
    {
        while (!IsAtRest)
        {
            camTransform.LocalPosition = Smooth.Damp(camTransform.LocalPosition, cameraOffset, ref zoomCamPositionVelocity, smoothTime);
            camTransform.LocalRotation = GeometryClasses.SmoothDampRotation(camTransform.LocalRotation, Quaternion.Identity,
                ref zoomCamRotationVelocity, smoothTime);
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> SetCameraOffsetCoroutine(Vector3 targetOffset, float duration)
    {
        var start = cameraOffset;
        yield return Over(duration,
            progress => camTransform.LocalPosition = cameraOffset = Blend.Lerp(start, targetOffset, Easing.Quadratic.InOut(progress)));
    }
}

namespace Mobbi;

/// <summary>
/// Camera rig with two effects: screen shake, and a temporary zoom. The camera then returns to its rest position. A new effect replaces the
/// current one.
/// </summary>
public class CameraEffects : Component
{
    // Distance tolerance for a camera at its rest position, in units.
    const float RestDistance = .01f;

    // Angle tolerance for a camera that faces in the rig's forward direction, in degrees.
    const float RestAngle = .001f;

    static CameraEffects? newest;

    /// <summary>Transform of the camera. Must be a child of the camera rig.</summary>
    public Transform camTransform = null!;

    public float shakeMagnitude = 1;

    public Vector3 shakeDir = Vector3.UnitY;

    /// <summary>Duration of a screen shake, in seconds.</summary>
    public float shakeDuration = 2;

    /// <summary>Camera offset along <see cref="shakeDir"/> during a screen shake, over normalised time (0 to 1).</summary>
    public KeyframeCurve verticalShakeCurve =
        new((0, 0), (.04f, -.42f), (.11f, .3f), (.18f, -.2f), (.26f, .13f), (.34f, -.08f), (.43f, .04f), (.55f, 0));

    /// <summary>Backward camera offset during a screen shake, over normalised time (0 to 1).</summary>
    public KeyframeCurve zPosShakeCurve = new((0, 0), (.07f, .5f), (.3f, .16f), (.6f, 0));

    /// <summary>Default smoothing time for zooming in and out, in seconds.</summary>
    public float defaultZoomSmoothTime = .5f;

    // Coroutine of the current camera effect: a shake, a zoom, or the return to the rest position.
    Coroutine? effect;

    // Coroutine that changes the rest position of the camera. Independent of the camera effects.
    Coroutine? offsetChange;
    PoseDamper damper;

    // Rest position of the camera in the local space of the rig.
    Vector3 cameraOffset;

    /// <summary>
    /// Camera rig of the current scene's main camera. Falls back to the most recently created rig, or null if there is none.
    /// </summary>
    public static CameraEffects? Instance => Scenes.CurrentIsolatedScene?.MainCamera?.GetInParents<CameraEffects>() ?? newest;

    /// <summary>Whether the camera is at its rest position and faces forward, relative to the rig.</summary>
    public bool IsAtRest => Vector3.DistanceSquared(camTransform.LocalPosition, cameraOffset) <= RestDistance * RestDistance
        && Angle.Between(camTransform.Forward, Transform.Forward) <= RestAngle;

    protected override void OnCreated()
    {
        if (!Object.Scene.IsIsolated) newest = this;
    }

    protected override void OnStarted()
    {
        SetRestPosition(cameraOffset);
        if (TransitionSystem.Instance.AliveOrNull() is { } system) system.SceneChanged += ResetCamera;
    }

    void SetRestPosition(Vector3 offset)
    {
        cameraOffset = offset;
        camTransform.Get<Camera>()?.RestPosition = offset;
    }

    public void ShakeCamera() => ShakeCamera(magnitudeMultiplier: 1, zoomEffectMultiplier: 1);

    public void ShakeCamera(float magnitudeMultiplier, float zoomEffectMultiplier) =>
        Restart(ref effect, ShakeCamCoroutine(magnitudeMultiplier, zoomEffectMultiplier));

    IEnumerator<Wait> ShakeCamCoroutine(float magnitudeMultiplier, float zoomEffectMultiplier)
    {
        camTransform.LocalRotation = Quaternion.Identity;
        yield return Over(shakeDuration, progress =>
        {
            var shakeOffset = shakeDir * (shakeMagnitude * verticalShakeCurve.Evaluate(progress) * magnitudeMultiplier);
            var zoomOffset = Vector3.UnitZ * (zPosShakeCurve.Evaluate(progress) * zoomEffectMultiplier);
            camTransform.LocalPosition = cameraOffset + shakeOffset - zoomOffset;
        });
        camTransform.LocalPosition = cameraOffset;
        camTransform.LocalRotation = Quaternion.Identity;
    }

    /// <summary>
    /// Zooms in on a position for a limited time, and then returns the camera to its rest position. The camera only tilts up or down,
    /// without panning to the side.
    /// </summary>
    /// <param name="lookAtPos">Position to zoom in on, in world space.</param>
    /// <param name="distance">Distance between the camera and the position while zoomed in, in units.</param>
    /// <param name="duration">Time until the camera starts to return, in seconds.</param>
    public void ZoomFocus(Vector3 lookAtPos, float distance, float duration) =>
        ZoomFocus(lookAtPos, distance, duration, defaultZoomSmoothTime);

    /// <inheritdoc cref="ZoomFocus(Vector3, float, float)"/>
    public void ZoomFocus(Vector3 lookAtPos, float distance, float duration, float smoothTime) =>
        ZoomFocus(lookAtPos, distance, duration, smoothTime, defaultZoomSmoothTime);

    /// <inheritdoc cref="ZoomFocus(Vector3, float, float)"/>
    public void ZoomFocus(Vector3 lookAtPos, float distance, float duration, float smoothTime, float resetSmoothTime) =>
        Restart(ref effect, ZoomFocusCoroutine(lookAtPos, distance, duration, smoothTime, resetSmoothTime));

    IEnumerator<Wait> ZoomFocusCoroutine(Vector3 lookAtPos, float distance, float duration, float smoothTime, float resetSmoothTime)
    {
        var lookDirection = (lookAtPos - Transform.Position) with { X = 0 };
        var targetPosition = lookAtPos - lookDirection.Normalized() * distance;
        var targetRotation = Angle.LookRotation(lookDirection);
        // This is not an Over tween, because the smoothing continues from the camera's current position, and the return begins without an
        // extra frame.
        for (float time = 0; time < duration; time += Time.Delta)
        {
            var position = damper.Approach(camTransform.Position, targetPosition, smoothTime);
            var rotation = damper.Approach(camTransform.Rotation, targetRotation, smoothTime);
            camTransform.SetPose(position, rotation);
            yield return Wait.NextFrame;
        }
        ResetCamera(resetSmoothTime);
    }

    /// <summary>Smoothly returns the camera to its rest position.</summary>
    public virtual void ResetCamera() => ResetCamera(defaultZoomSmoothTime);

    /// <inheritdoc cref="ResetCamera()"/>
    public void ResetCamera(float smoothTime) => Restart(ref effect, ComeToRest(smoothTime));

    /// <summary>Coroutine that smoothly returns the camera to its rest position, and ends on arrival.</summary>
    /// <param name="smoothTime">Smoothing time in seconds.</param>
    public IEnumerator<Wait> ResetCameraCoroutine(float smoothTime)
    {
        yield return Restart(ref effect, ComeToRest(smoothTime));
    }

    IEnumerator<Wait> ComeToRest(float smoothTime)
    {
        while (!IsAtRest)
        {
            camTransform.LocalPosition = damper.Approach(camTransform.LocalPosition, cameraOffset, smoothTime);
            camTransform.LocalRotation = damper.Approach(camTransform.LocalRotation, Quaternion.Identity, smoothTime);
            yield return Wait.NextFrame;
        }
    }

    /// <summary>Gradually moves the camera to a new rest position.</summary>
    /// <param name="targetOffset">New rest position, relative to the rig.</param>
    /// <param name="duration">Duration in seconds.</param>
    public void SetCameraOffset(Vector3 targetOffset, float duration) =>
        Restart(ref offsetChange, SetCameraOffsetCoroutine(targetOffset, duration));

    IEnumerator<Wait> SetCameraOffsetCoroutine(Vector3 targetOffset, float duration)
    {
        var start = cameraOffset;
        yield return Over(duration, progress =>
        {
            SetRestPosition(Blend.Lerp(start, targetOffset, Easing.Quadratic.InOut(progress)));
            camTransform.LocalPosition = cameraOffset;
        });
    }

    /// <summary>
    /// Resets the rest position to the origin of the rig, and smoothly returns the camera there. Cancels any change in progress.
    /// </summary>
    public void ResetCameraOffset()
    {
        offsetChange?.Stop();
        SetRestPosition(default);
        ResetCamera();
    }

    /// <summary>
    /// Blends the position and rotation of the camera between the rig and another transform. Lasts for this frame only, so call it every
    /// frame.
    /// </summary>
    /// <param name="t">Interpolation factor from 0 (the rig) to 1 (the other transform).</param>
    public void OverrideCameraCoordinates(Transform refTransform, float t)
    {
        if (t >= 1)
        {
            camTransform.CopyPose(refTransform);
            return;
        }
        var position = Blend.Lerp(Transform.Position, refTransform.Position, t);
        var rotation = Blend.Lerp(Transform.Rotation, refTransform.Rotation, t);
        camTransform.SetPose(position, rotation);
    }

    protected override void OnDestroyed()
    {
        if (TransitionSystem.Instance.AliveOrNull() is { } system) system.SceneChanged -= ResetCamera;
        if (newest == this) newest = null;
    }
}

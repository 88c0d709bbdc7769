namespace Mobbi.UnderTheSea;

/// <summary>
/// Camera controller for dives, which follows the submarine. The camera looks slightly ahead, pulls back at higher speeds, and turns
/// halfway towards points of interest. Lighting, vignette and beach ambience change with its depth.
/// </summary>
public sealed class SubmarineCameraController : Component, ITriggerEnter, ITriggerExit
{
    public SubmarineController submarine = null!;
    public float smoothingZoomOut = 1;
    public float smoothingZoomIn = 3;
    public float minDistance = 25;
    public float maxDistance = 40;
    public float maxDirOffset = 3;
    public float angle = 10;
    public UiImage vignetteImage = null!;
    public float vignetteZeroAlphaRefDepth = -5;
    public float vignetteFullAlphaRefDepth = -30;
    public KeyframeCurve shakeCurve = new((0, 0), (.08f, 4), (.22f, -3), (.4f, 2), (.6f, -1), (.8f, .4f), (1, 0));
    public SubSceneCamera subSceneCamera = null!;
    public LightingZone lightingZone = null!;
    public LightingPreset lightingAboveWater = null!;
    public LightingPreset lightingUnderWater = null!;
    public SoundSource beachAudioSource = null!;

    readonly CameraShake shake = new();
    Vector3 cameraPosition;
    Vector3 velocity;
    float overrideProgress;
    bool overrideMasterSceneCamera;

    public Transform? ObjectOfInterest { get => field.AliveOrNull(); private set; }

    DepthAtmosphere Atmosphere => field ??= new(this);

    // Updates before the component that moves the camera.
    protected override int Order => -1500;

    /// <summary>Direction from the submarine to the camera.</summary>
    Vector3 BackwardDirection => Vector3.Transform(-Vector3.UnitZ, Angle.Euler(angle, 0, 0));

    /// <summary>Starts following the submarine. Called at the start of a dive.</summary>
    public void Play()
    {
        subSceneCamera.Stop();
        overrideMasterSceneCamera = true;
        overrideProgress = 0;
        velocity = default;
        cameraPosition = GetTarget();
    }

    /// <summary>Stops following the submarine and returns the camera to its default position.</summary>
    public void Stop()
    {
        if (overrideMasterSceneCamera) subSceneCamera.ReturnToDefault(seconds: 1);
        overrideMasterSceneCamera = false;
        ObjectOfInterest = null;
    }

    public void ShakeCamera(Vector3 direction, float magnitude) => shake.Start(direction, magnitude);

    public void OnTriggerEnter(Collider other)
    {
        if (other.Get<PointOfInterest>() is not { } point) return;
        ObjectOfInterest = point.Transform;
        submarine.voices.ReactToPointOfInterest(point);
    }

    public void OnTriggerExit(Collider other)
    {
        if (other.Transform == ObjectOfInterest) ObjectOfInterest = null;
    }

    protected override void OnLateUpdate()
    {
        if (overrideMasterSceneCamera) UpdateRefTransform();
        Atmosphere.Update(cameraHeight: subSceneCamera.Pose.Position.Y);
    }

    void UpdateRefTransform()
    {
        float smoothTime = submarine.PropellerSpeed > .1f ? smoothingZoomOut : smoothingZoomIn;
        cameraPosition = Smooth.Damp(cameraPosition, GetTarget(), ref velocity, smoothTime);
        overrideProgress = overrideProgress.MoveToward(1, Time.Delta);
        var position = cameraPosition + shake.Update(shakeCurve);
        // The point at z = 0 that the camera looks at.
        var lookAt = position - BackwardDirection * (position.Z / BackwardDirection.Z);
        var pose = new CameraPose(position, lookAt);
        subSceneCamera.Pose = CameraPose.Lerp(subSceneCamera.DefaultPose, pose, Easing.Cubic.In(overrideProgress));
    }

    /// <summary>Returns the camera's target position, based on the position and speed of the submarine.</summary>
    Vector3 GetTarget()
    {
        float relativeSpeed = submarine.CurrentSpeed / submarine.topSpeed;
        var target = Transform.Position + submarine.Velocity.Normalized() * (relativeSpeed * maxDirOffset);
        if (ObjectOfInterest is { } point) target = (target + point.Position with { Z = target.Z }) / 2;
        return target + BackwardDirection * Blend.Lerp(minDistance, maxDistance, relativeSpeed);
    }
}

namespace Mobbi.UnderTheSea;

/// <summary>
/// Follows the submarine under water: a little ahead of it, further off the faster it goes, and half turned to what is worth seeing.
/// Light, vignette and the sound of the shore go with the depth.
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
    public KeyCurve shakeCurve = new((0, 0), (.08f, 4), (.22f, -3), (.4f, 2), (.6f, -1), (.8f, .4f), (1, 0));
    public SubSceneCamera placeCamera = null!;
    public LightingZone stage = null!;
    public LightingPreset above = null!;
    public LightingPreset below = null!;
    public SoundSource shore = null!;

    Vector3 reference;
    Vector3 velocity;
    Vector3 shake;
    float overrideTime;
    float shakeTime = 1;
    bool overrideMasterSceneCamera;
    bool isBelow;

    public Transform? ObjectOfInterest { get => field.OrNull(); private set; }

    // Before the camera is put in its place.
    protected override int Order => -1500;

    Vector3 Back => Vector3.Transform(-Vector3.UnitZ, Angle.Euler(angle, 0, 0));

    public void Play()
    {
        placeCamera.Stop();
        overrideMasterSceneCamera = true;
        overrideTime = 0;
        velocity = default;
        reference = GetTarget();
    }

    public void Stop()
    {
        if (overrideMasterSceneCamera) placeCamera.ReturnToDefault(1);
        overrideMasterSceneCamera = false;
        ObjectOfInterest = null;
    }

    public void ShakeCamera(Vector3 direction, float magnitude)
    {
        shake = direction.Normalized() * (magnitude * .15f);
        shakeTime = 0;
    }

    public void OnTriggerEnter(Collider other)
    {
        if (other.Get<PointOfInterest>() is not { } point) return;
        ObjectOfInterest = point.Transform;
        submarine.voices.CrewFoundSomethingInteresting(point);
    }

    public void OnTriggerExit(Collider other)
    {
        if (other.Transform == ObjectOfInterest) ObjectOfInterest = null;
    }

    protected override void OnLateUpdate()
    {
        if (overrideMasterSceneCamera) UpdateRefTransform();
        float height = placeCamera.Pose.Position.Y;
        float depth = GeometryClasses.GetNormalizedProgressValue(height, vignetteZeroAlphaRefDepth, vignetteFullAlphaRefDepth, clamp: true);
        vignetteImage.Object.IsActive = depth > 0;
        vignetteImage.Alpha = depth;
        shore.Volume = Math.Clamp(1 + height / 4, 0, 1);
        if (height < 0 != isBelow) stage.FadeTo((isBelow = !isBelow) ? below : above, 1);
    }

    void UpdateRefTransform()
    {
        reference = Smooth.Damp(reference, GetTarget(), ref velocity, submarine.PropellerSpeed > .1f ? smoothingZoomOut : smoothingZoomIn);
        overrideTime = overrideTime.MoveToward(1, Time.Delta);
        shakeTime = shakeTime.MoveToward(1, Time.Delta);
        var position = reference + shake * shakeCurve.Evaluate(shakeTime);
        var pose = new CameraPose(position, position - Back * (position.Z / Back.Z));
        placeCamera.Pose = CameraPose.Lerp(placeCamera.DefaultPose, pose, Easing.Cubic.In(overrideTime));
    }

    Vector3 GetTarget()
    {
        float haste = submarine.CurrentSpeed / submarine.topSpeed;
        var target = Transform.Position + submarine.Velocity.Normalized() * (haste * maxDirOffset);
        if (ObjectOfInterest is { } sight) target = (target + sight.Position with { Z = target.Z }) / 2;
        return target + Back * Blend.Lerp(minDistance, maxDistance, haste);
    }
}

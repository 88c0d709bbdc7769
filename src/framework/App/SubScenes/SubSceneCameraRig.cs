namespace Mobbi;

/// <summary>
/// Moves the camera of a sub-scene to the pose in its <see cref="TransitionData"/>, and adapts the depth of field, near plane and lighting.
/// Used for sub-scenes that do not share a landscape or that were opened on their own.
/// </summary>
sealed class SubSceneCameraRig : Component
{
    // Distance from the camera at which the focus range begins, in units. Applies to the default camera distance.
    const float DefaultFocusNear = 19.5f;

    // Distance from the camera at which the focus range ends, in units. Applies to the default camera distance.
    const float DefaultFocusFar = 38;

    // Distance of the near clipping plane at the default camera distance, in units.
    const float NearDistance = 2;

    // Minimum distance of the near clipping plane, as a fraction of its default distance.
    const float MinNearRatio = .1f;

    static readonly float defaultDistance = Vector3.Distance(AbstractSubScene.DefaultCameraPosition, AbstractSubScene.DefaultCameraTarget);

    public TransitionData data = null!;
    public LightingZone lightingZone = null!;
    public Camera mainCamera = null!;

    /// <summary>Parent of the sub-scene's camera, which is rotated towards the camera target.</summary>
    public Transform cameraParent = null!;

    float defaultFieldOfView;
    float appliedFieldOfView;

    float ToyScale => Object.Scene.ToyScale;

    // The camera must have its final pose before other components are created, because they may use it.
    protected override int Order => -1000;

    protected override void OnCreated()
    {
        defaultFieldOfView = mainCamera.FieldOfView;
        if (TransitionSystem.Instance.IsAlive()) Object.Scene.SlideOffset = 1;
        else Scenes.ShownIsolatedScene = Object.Scene;
        UpdateCamera();
    }

    protected override void OnLateUpdate() => UpdateCamera();

    void UpdateCamera()
    {
        var pivot = data.gyroPivotRef.Position;
        Transform.Position = data.GetCamRefPosOffsetByScreenRatio();
        cameraParent.LookAt(pivot);
        UpdateFieldOfView();
        float distance = MeasureDistance(pivot);
        float distanceRatio = distance / defaultDistance;
        mainCamera.FocusRange = ToyScale * GetFocusRange(distance);
        mainCamera.NearPlane = ToyScale * NearDistance * Math.Clamp(distanceRatio, MinNearRatio, 1);
        float viewSize = distanceRatio * mainCamera.FieldOfView / defaultFieldOfView;
        lightingZone.Follow(pivot / ToyScale - AbstractSubScene.DefaultCameraTarget, viewSize);
    }

    // Applies the field of view to the camera, but only after a change, because the sub-scene may also set it directly.
    void UpdateFieldOfView()
    {
        if (data.overrideFOV == appliedFieldOfView) return;
        appliedFieldOfView = data.overrideFOV;
        mainCamera.FieldOfView = appliedFieldOfView > 0 ? appliedFieldOfView : defaultFieldOfView;
    }

    // Returns the distance from the camera to the plane of the point that it looks at, in units of the toys' scale.
    float MeasureDistance(Vector3 pivot)
    {
        const float MinDistance = 1;
        float depth = Vector3.Dot(pivot - mainCamera.Transform.Position, mainCamera.Transform.Forward) / ToyScale;
        return MathF.Max(depth, MinDistance);
    }

    // Returns the distances at which the focus range begins and ends. Beyond the default distance, the range is scaled with the distance.
    // Closer to the camera, it is shifted instead, so that it keeps its default depth.
    static Vector2 GetFocusRange(float distance)
    {
        float distanceRatio = distance / defaultDistance;
        float extraDistance = distance - defaultDistance;
        float near = MathF.Min(DefaultFocusNear * distanceRatio, DefaultFocusNear + extraDistance);
        float far = MathF.Max(DefaultFocusFar * distanceRatio, DefaultFocusFar + extraDistance);
        return new(near, far);
    }
}

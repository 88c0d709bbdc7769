namespace Mobbi;

/// <summary>
/// Moves the camera of a sub-scene to the pose in its <see cref="TransitionData"/>, and adjusts the depth of field, the near plane and the
/// lighting to this pose. Used for sub-scenes that do not share a landscape with their neighbours or that were opened on their own.
/// </summary>
sealed class SubSceneCameraRig : Component
{
    // Distance from the camera at which the focus range begins, in units. Applies to the default camera distance.
    const float DefaultFocusNear = 19.5f;

    // Distance from the camera at which the focus range ends, in units. Applies to the default camera distance.
    const float DefaultFocusFar = 38;

    // Distance of the near clipping plane at the default camera distance, in units.
    const float NearDistance = 2;

    static readonly float defaultDistance = Vector3.Distance(AbstractSubScene.DefaultCameraPosition, AbstractSubScene.DefaultCameraTarget);

    public TransitionData data = null!;
    public LightingZone lightingZone = null!;
    public Camera mainCamera = null!;

    /// <summary>Parent of the sub-scene's camera, which is rotated towards the point that the camera looks at.</summary>
    public Transform cameraParent = null!;

    float defaultFieldOfView;
    float appliedFieldOfView;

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
        // The field of view is only applied after a change, because the sub-scene may also set it directly on the camera.
        if (data.overrideFOV != appliedFieldOfView)
        {
            appliedFieldOfView = data.overrideFOV;
            mainCamera.FieldOfView = appliedFieldOfView > 0 ? appliedFieldOfView : defaultFieldOfView;
        }
        AdjustToDistance(pivot);
    }

    void AdjustToDistance(Vector3 pivot)
    {
        float toyScale = Object.Scene.ToyScale;
        float depth = Vector3.Dot(pivot - mainCamera.Transform.Position, mainCamera.Transform.Forward) / toyScale;
        float distance = MathF.Max(depth, 1);
        float distanceRatio = distance / defaultDistance;
        float extraDistance = distance - defaultDistance;
        float focusNear = MathF.Min(DefaultFocusNear * distanceRatio, DefaultFocusNear + extraDistance);
        float focusFar = MathF.Max(DefaultFocusFar * distanceRatio, DefaultFocusFar + extraDistance);
        mainCamera.FocusRange = toyScale * new Vector2(focusNear, focusFar);
        mainCamera.NearPlane = toyScale * NearDistance * Math.Clamp(distanceRatio, .1f, 1);
        float viewSize = distanceRatio * mainCamera.FieldOfView / defaultFieldOfView;
        lightingZone.Follow(pivot / toyScale - AbstractSubScene.DefaultCameraTarget, viewSize);
    }
}

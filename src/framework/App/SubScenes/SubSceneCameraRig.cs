namespace Mobbi;

/// <summary>
/// Moves the camera of an isolated sub-scene, or of one that was opened on its own, to the pose in its <see cref="TransitionData"/>.
/// Updates the depth of field, near plane and lighting accordingly.
/// </summary>
sealed class SubSceneCameraRig : Component
{
    // Range of the depth of field at the default camera distance, in units.
    const float FocusNear = 19.5f;
    const float FocusFar = 38;

    // Distance of the near plane at the default camera distance, in units.
    const float NearDistance = 2;

    static readonly float defaultDistance = Vector3.Distance(AbstractSubScene.DefaultCameraPosition, AbstractSubScene.DefaultCameraTarget);

    public TransitionData data = null!;
    public LightingZone lightingZone = null!;
    public Camera mainCamera = null!;

    /// <summary>Parent of the camera, which is rotated toward the pivot.</summary>
    public Transform cameraParent = null!;

    float defaultFieldOfView;
    float appliedFieldOfView;

    // Components that use the camera when they are created need its final pose.
    protected override int Order => -1000;

    protected override void OnCreated()
    {
        defaultFieldOfView = mainCamera.FieldOfView;
        if (TransitionSystem.Instance.IsAlive()) Object.Scene.SlideOffset = 1;
        else Scenes.ShownScene = Object.Scene;
        OnLateUpdate();
    }

    protected override void OnLateUpdate()
    {
        var pivot = data.gyroPivotRef.Position;
        Transform.Position = data.GetCamRefPosOffsetByScreenRatio();
        cameraParent.LookAt(pivot);
        // Applied only after a change, because the sub-scene may also set the camera's field of view directly.
        if (data.overrideFOV != appliedFieldOfView)
        {
            appliedFieldOfView = data.overrideFOV;
            mainCamera.FieldOfView = appliedFieldOfView > 0 ? appliedFieldOfView : defaultFieldOfView;
        }
        Focus(pivot);
    }

    void Focus(Vector3 pivot)
    {
        float toySize = Object.Scene.ToyScale;
        float depth = MathF.Max(Vector3.Dot(pivot - mainCamera.Transform.Position, mainCamera.Transform.Forward) / toySize, 1);
        float distanceRatio = depth / defaultDistance;
        float extraDistance = depth - defaultDistance;
        mainCamera.FocusRange = toySize * new Vector2(MathF.Min(FocusNear * distanceRatio, FocusNear + extraDistance),
            MathF.Max(FocusFar * distanceRatio, FocusFar + extraDistance));
        mainCamera.NearPlane = toySize * NearDistance * Math.Clamp(distanceRatio, .1f, 1);
        lightingZone.Follow(pivot / toySize - AbstractSubScene.DefaultCameraTarget,
            distanceRatio * mainCamera.FieldOfView / defaultFieldOfView);
    }
}

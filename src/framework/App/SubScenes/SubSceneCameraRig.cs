namespace Mobbi;

/// <summary>
/// The camera of a sub-scene that is a world of its own, or was opened without its activity. It stands where the sub-scene's
/// <see cref="TransitionData"/> says, in every frame, and lets sharpness and shadows go along.
/// </summary>
sealed class SubSceneCameraRig : Component
{
    // Units from the camera at its usual place: what lies between the two is sharp.
    const float FocusNear = 19.5f;
    const float FocusFar = 38;

    // Units from there to the nearest that is seen.
    const float NearDistance = 2;

    static readonly float defaultDistance = Vector3.Distance(AbstractSubScene.DefaultCameraPosition, AbstractSubScene.DefaultCameraTarget);

    public TransitionData data = null!;
    public LightingZone stage = null!;
    public Camera mainCamera = null!;

    /// <summary>What the camera hangs on.</summary>
    public Transform cameraParent = null!;

    float defaultFieldOfView;
    float field;

    // Others may look through the camera when they are created.
    protected override int Order => -1000;

    protected override void OnCreated()
    {
        defaultFieldOfView = mainCamera.FieldOfView;
        if (TransitionSystem.Instance.IsAlive()) Object.Scene.SlideOffset = 1;
        else Scenes.Shown = Object.Scene;
        OnLateUpdate();
    }

    protected override void OnLateUpdate()
    {
        var pivot = data.gyroPivotRef.Position;
        Transform.Position = data.GetCamRefPosOffsetByScreenRatio();
        cameraParent.LookAt(pivot);
        // Play may also set the field of the camera itself.
        if (data.overrideFOV != field)
        {
            field = data.overrideFOV;
            mainCamera.FieldOfView = field > 0 ? field : defaultFieldOfView;
        }
        Focus(pivot);
    }

    void Focus(Vector3 pivot)
    {
        float size = Object.Scene.ToySize;
        float depth = MathF.Max(Vector3.Dot(pivot - mainCamera.Transform.Position, mainCamera.Transform.Forward) / size, 1);
        float further = depth / defaultDistance;
        float nearer = depth - defaultDistance;
        mainCamera.FocusRange = size * new Vector2(MathF.Min(FocusNear * further, FocusNear + nearer),
            MathF.Max(FocusFar * further, FocusFar + nearer));
        mainCamera.Near = size * NearDistance * Math.Clamp(further, .1f, 1);
        stage.Follow(pivot / size - AbstractSubScene.DefaultCameraTarget, further * mainCamera.FieldOfView / defaultFieldOfView);
    }
}

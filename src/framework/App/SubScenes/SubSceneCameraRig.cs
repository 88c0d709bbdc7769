namespace Mobbi;

/// <summary>
/// The camera of a sub-scene that is a world of its own, or was opened without its activity. It stands where the sub-scene's
/// <see cref="TransitionData"/> says, in every frame, and lets sharpness and shadows go along.
/// </summary>
sealed class SubSceneCameraRig : Component
{
    // Units from the camera at its usual place: what lies between the two is sharp.
    const float SharpFrom = 19.5f, SharpTo = 38;

    // Units from there to the nearest that is seen.
    const float Nearest = 2;

    static readonly float usualDistance = Vector3.Distance(AbstractSubScene.DefaultCameraPosition, AbstractSubScene.DefaultCameraTarget);

    public TransitionData data = null!;
    public LightingZone stage = null!;
    public Camera eye = null!;

    /// <summary>What the camera hangs on.</summary>
    public Transform sway = null!;

    float usualField, field;

    // Others may look through the camera when they are created.
    protected override int Order => -1000;

    protected override void OnCreated()
    {
        usualField = eye.FieldOfView;
        if (TransitionSystem.Instance.IsAlive()) Object.Scene.SlideOffset = 1;
        else Scenes.Shown = Object.Scene;
        OnLateUpdate();
    }

    protected override void OnLateUpdate()
    {
        var pivot = data.gyroPivotRef.Position;
        Transform.Position = data.GetCamRefPosOffsetByScreenRatio();
        sway.LookAt(pivot);
        // Play may also set the field of the camera itself.
        if (data.overrideFOV != field)
        {
            field = data.overrideFOV;
            eye.FieldOfView = field > 0 ? field : usualField;
        }
        Focus(pivot);
    }

    void Focus(Vector3 pivot)
    {
        float size = Object.Scene.ToySize, depth = MathF.Max(Vector3.Dot(pivot - eye.Transform.Position, eye.Transform.Forward) / size, 1);
        float further = depth / usualDistance, nearer = depth - usualDistance;
        eye.FocusRange = size * new Vector2(MathF.Min(SharpFrom * further, SharpFrom + nearer),
            MathF.Max(SharpTo * further, SharpTo + nearer));
        eye.Near = size * Nearest * Math.Clamp(further, .1f, 1);
        stage.Follow(pivot / size - AbstractSubScene.DefaultCameraTarget, further * eye.FieldOfView / usualField);
    }
}

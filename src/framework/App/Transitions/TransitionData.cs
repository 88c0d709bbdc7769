namespace Mobbi;

/// <summary>View settings and transition events of a sub-scene: camera pose, field of view, sky, music and ambient sound.</summary>
public class TransitionData : Component, IActiveSceneCheck
{
    // Aspect ratio of a wide screen (width divided by height), for which the camera positions are defined.
    const float WideAspect = 16f / 9;
    const float NarrowAspect = 4f / 3;

    // Distance between the camera and the sound sources that are placed at its position, in units.
    const float SoundDistance = 2;

    /// <summary>Marks the camera position of the sub-scene on a wide screen.</summary>
    public Transform cameraRef = null!;

    /// <summary>Marks the point that the sub-scene's camera looks at.</summary>
    public Transform gyroPivotRef = null!;

    public Sky? sky;

    public SoundClip? ambientLoop;
    public SoundClip? musicLoop;

    /// <summary>Distance by which the camera is pulled back on a 4:3 screen to keep the same width in view, in units.</summary>
    public float fourToThreeScreenCamOffset = 2;

    /// <summary>Vertical field of view of the camera in this sub-scene, in degrees, or 0 for the activity's default.</summary>
    public float overrideFOV;

    /// <summary>Index of this sub-scene in the activity's row of sub-scenes, or -1.</summary>
    public int order = -1;

    /// <summary>Raised when the view begins to leave the sub-scene.</summary>
    public event Action? OnTransitionAway;

    /// <summary>Raised when the view begins to move to the sub-scene.</summary>
    public event Action? OnTransitionIn;

    /// <summary>Raised when the view has arrived at the sub-scene.</summary>
    public event Action? OnTransitionComplete;

    /// <summary>Raised when the view has arrived at another sub-scene, so that this one is off-screen.</summary>
    public event Action? OnOutOfSight;

    /// <summary>
    /// Whether the player is in this sub-scene or the view is moving to it. Always true if the sub-scene was opened on its own.
    /// </summary>
    public bool IsActiveScene => Transitions is null || Transitions.currentTransitionIndex == order;

    /// <summary>
    /// Average sky colour. If the sub-scene has no sky, this is the default colour of the activity, and setting it has no effect.
    /// </summary>
    public RgbaColour SkyAvgColor
    {
        get => sky.AliveOrNull()?.avgColor ?? Transitions?.defaultSkyColor ?? RgbaColour.White;
        set => sky.AliveOrNull()?.avgColor = value;
    }

    /// <summary>Transition system of the activity. Null if the sub-scene was opened on its own.</summary>
    static TransitionSystem? Transitions => TransitionSystem.Instance.AliveOrNull();

    /// <summary>How narrow the screen is: 0 for an aspect ratio of 16:9, 1 for 4:3.</summary>
    static float Narrowness =>
        GeometryClasses.GetNormalizedProgressValue(Camera.Main?.Aspect ?? WideAspect, WideAspect, NarrowAspect, clamp: true);

    /// <summary>Distance by which the camera is pulled back on the current screen, in units.</summary>
    float CameraRetreat => Narrowness * fourToThreeScreenCamOffset;

    protected override void OnCreated() => Register();

    /// <summary>Registers the sub-scene with the transition system of the activity.</summary>
    public void Register() => Transitions?.RegisterData(this);

    protected override void OnStarted() => ShiftAudioSourcesByScreenRatio();

    /// <summary>
    /// Moves the sound sources attached to <see cref="cameraRef"/> along with the sub-scene's camera, whose distance depends on the aspect
    /// ratio of the screen.
    /// </summary>
    public void ShiftAudioSourcesByScreenRatio()
    {
        if (!cameraRef.IsAlive()) return;
        foreach (var source in cameraRef.Object.GetAllInChildren<SoundSource>())
            source.Transform.Position = GetPointBehindCamera(CameraRetreat - SoundDistance);
    }

    /// <summary>
    /// Returns the world position of the sub-scene's camera. On narrow screens, it is further back to keep the same width in view.
    /// </summary>
    public Vector3 GetCamRefPosOffsetByScreenRatio() => GetPointBehindCamera(CameraRetreat);

    /// <summary>
    /// Returns the point at a given distance behind <see cref="cameraRef"/>, or in front of it if the distance is negative.
    /// </summary>
    Vector3 GetPointBehindCamera(float distance)
    {
        var backward = (cameraRef.Position - gyroPivotRef.Position).Normalized();
        return cameraRef.Position + backward * distance;
    }

    /// <summary>Notifies the sub-scene of its new transition state by raising the corresponding event.</summary>
    internal void Notify(SceneChangeState state) => Raise(state switch
    {
        SceneChangeState.In => OnTransitionIn,
        SceneChangeState.InComplete => OnTransitionComplete,
        SceneChangeState.Out => OnTransitionAway,
        SceneChangeState.None => OnOutOfSight,
        _ => throw new ArgumentOutOfRangeException(nameof(state), state, null),
    });

    /// <summary>Moves the sky along with the view, and fades it out as the view moves away from the sub-scene.</summary>
    /// <param name="normalizedProximity">Proximity of the view: 1 at the sub-scene, 0 at its neighbours.</param>
    public void UpdateSkyTransition(float normalizedProximity)
    {
        // The sky of an isolated sub-scene slides across the screen together with the sub-scene.
        if (!sky.IsAlive() || Object.Scene.IsIsolated) return;
        bool isNear = normalizedProximity > 0;
        if (sky.RenderersEnabled != isNear) sky.RenderersEnabled = isNear;
        if (!isNear) return;
        if (Transitions?.cameraWraperTransform is { } rig)
            sky.Transform.Position = sky.Transform.Position with { X = rig.Position.X };
        sky.SetAlpha(normalizedProximity);
    }

    /// <summary>Returns how close the view is to a sub-scene: 1 at the sub-scene, 0 at its neighbours.</summary>
    /// <param name="floatTransitionValue">See <see cref="TransitionSystem.floatTransitionValue"/>.</param>
    public static float TransitionValueToNormalizedProximity(float floatTransitionValue, int transitionOrder, int lastTransitionIndex)
    {
        bool hasNeighbours = lastTransitionIndex > 0;
        bool isBeforeFirst = hasNeighbours && floatTransitionValue < 0;
        bool isAfterLast = hasNeighbours && floatTransitionValue > lastTransitionIndex;
        if (isBeforeFirst && transitionOrder == lastTransitionIndex) return -floatTransitionValue;
        if (isAfterLast && transitionOrder == 0) return floatTransitionValue - lastTransitionIndex;
        return 1 - MathF.Abs(floatTransitionValue - transitionOrder);
    }
}

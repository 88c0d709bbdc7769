namespace Mobbi;

/// <summary>
/// Base class for the sub-scenes of an activity, each with its own lighting, sky and sounds. A sub-scene is built around the origin,
/// regardless of its place in the row of sub-scenes. Activities derive from <c>SubScene</c>, which adds methods for creating objects.
/// </summary>
public abstract class AbstractSubScene : Scene
{
    /// <summary>
    /// Default camera position at a <see cref="Scene.ToyScale"/> of 1. The visible area is 25 units wide at the origin of the sub-scene.
    /// </summary>
    public static readonly Vector3 DefaultCameraPosition = new(0, 8, -24);

    /// <summary>Default point that the camera looks at, for a <see cref="Scene.ToyScale"/> of 1.</summary>
    public static readonly Vector3 DefaultCameraTarget = new(0, 5.057f, 4);

    // Default distance of a canvas from the camera, in units. Applies to a toy scale of 1.
    const float DefaultCanvasDistance = 20;

    protected AbstractSubScene() => IsIsolated = !SharesLandscape;

    /// <summary>Raised when the view begins to move to the sub-scene. Objects should already be in their initial state.</summary>
    public event Action? Entering
    {
        add => ViewSettings.OnTransitionIn += value;
        remove => ViewSettings.OnTransitionIn -= value;
    }

    /// <summary>Raised when the view has arrived at the sub-scene and the game starts.</summary>
    public event Action? Arrived
    {
        add => ViewSettings.OnTransitionComplete += value;
        remove => ViewSettings.OnTransitionComplete -= value;
    }

    /// <summary>Raised when the view begins to leave the sub-scene and the game ends.</summary>
    public event Action? Leaving
    {
        add => ViewSettings.OnTransitionAway += value;
        remove => ViewSettings.OnTransitionAway -= value;
    }

    /// <summary>Index in the activity's row of sub-scenes, from left to right, or -1 if the sub-scene was opened on its own.</summary>
    public int SubSceneIndex { get; internal set; } = -1;

    /// <summary>Origin of the sub-scene in world space. Always zero unless the sub-scene shares a landscape with its neighbours.</summary>
    public Vector3 Origin => new(StandsAlone ? 0 : SubSceneIndex * Grid.SubSceneSpacing, 0, 0);

    /// <summary>Lighting zone, which determines the lighting of the sub-scene.</summary>
    public LightingZone LightingZone { get; private set; } = null!;

    /// <summary>View settings of the sub-scene: camera pose, field of view, sky, music and ambient sound.</summary>
    public TransitionData ViewSettings { get; private set; } = null!;

    /// <summary>
    /// Controls shared features while the player is in the sub-scene, such as the camera, buttons, gravity and time scale.
    /// </summary>
    public SubSceneSession Session { get; private set; } = null!;

    /// <summary>Lesson under which the play time in the sub-scene is reported to parents, or null.</summary>
    internal Lesson? Lesson { get; set; }

    /// <summary>
    /// Whether the sub-scene shares a continuous landscape with its neighbours. If so, the activity builds the landscape and renders it
    /// with its own camera, and each sub-scene extends 13 units to either side. Must be the same for all sub-scenes of an activity.
    /// </summary>
    protected virtual bool SharesLandscape => false;

    /// <summary>The sub-scene's own camera. Throws an exception if the sub-scene shares a landscape.</summary>
    protected Camera OwnCamera =>
        MainCamera ?? throw new InvalidOperationException($"{Name} shares a landscape and has no camera of its own.");

    // Whether the sub-scene has its own camera and origin, because it shares no landscape or was opened on its own.
    bool StandsAlone => IsIsolated || SubSceneIndex < 0;

    protected override void BuildAll()
    {
        var sceneObject = Add(Name);
        LightingZone = sceneObject.Add<LightingZone>();
        ViewSettings = AddViewSettings(sceneObject);
        if (StandsAlone) AddCamera(sceneObject);
        Session = SubSceneSession.AddTo(sceneObject, ViewSettings, Lesson);
        sceneObject.Add<CrowdAvoidance>();
        sceneObject.Add<TouchFeedback>();
        Build();
        foreach (var root in Roots) root.Transform.LocalPosition += Origin;
    }

    TransitionData AddViewSettings(SceneObject root)
    {
        var settings = root.Add<TransitionData>();
        settings.order = SubSceneIndex;
        settings.cameraRef = root.AddChild("Camera position", DefaultCameraPosition * ToyScale).Transform;
        settings.gyroPivotRef = root.AddChild("Camera pivot", DefaultCameraTarget * ToyScale).Transform;
        settings.fourToThreeScreenCamOffset *= ToyScale;
        return settings;
    }

    void AddCamera(SceneObject root)
    {
        var rig = root.AddChild("Camera rig").Add<SubSceneCameraRig>();
        rig.data = ViewSettings;
        rig.lightingZone = LightingZone;
        MainCamera = rig.Object.AddSwayingCamera(ViewSettings.gyroPivotRef, ToyScale);
        rig.mainCamera = MainCamera;
        rig.cameraParent = MainCamera.RequireInParents<CameraGyroEffect>().Transform;
    }

    /// <summary>Adds the sub-scene's controller and subscribes it to the transition events.</summary>
    protected T AddController<T>(Vector3 position = default) where T : Component, ISceneController, new()
    {
        var controller = Add<T>(position);
        controller.transitionData = ViewSettings;
        Entering += controller.HandleTransitionIn;
        Arrived += controller.HandleTransitionInComplete;
        Leaving += controller.HandleTransitionAway;
        ViewSettings.OnOutOfSight += controller.HandleOutOfSight;
        return controller;
    }

    /// <summary>
    /// Adds a canvas for a 2D game. It stays at a fixed distance in front of the camera. 3D objects can be in front of or behind the
    /// canvas.
    /// </summary>
    /// <param name="size">Minimum visible size, in canvas units.</param>
    /// <param name="distance">Distance from the camera. By default 20 units, scaled with the toys, which is slightly in front of toys at z
    /// = 0.</param>
    /// <example section="Any scene" seen="Farm/Pairs">See [Canvases](canvases.md)</example>
    public UiRoot AddCanvas(string name, Vector2 size, float? distance = null)
    {
        var canvas = Add<UiRoot>(name: name);
        canvas.ReferenceSize = size;
        canvas.PlaneDistance = distance ?? DefaultCanvasDistance * ToyScale;
        canvas.Camera = OwnCamera;
        return canvas;
    }

    /// <summary>
    /// Sets the default camera position and target for a wide screen. On a narrower screen, the camera moves back to keep the same width in
    /// view.
    /// </summary>
    protected void LookFrom(Vector3 camera, Vector3 pivot)
    {
        ViewSettings.cameraRef.LocalPosition = camera;
        ViewSettings.gyroPivotRef.LocalPosition = pivot;
        // A 4:3 screen only shows three quarters of the width, so the camera must be a third further away.
        ViewSettings.fourToThreeScreenCamOffset = Vector3.Distance(camera, pivot) / 3;
    }

    /// <summary>
    /// Sets the default camera pose for a wide screen. On a narrower screen, the camera moves back to keep the same width in view.
    /// </summary>
    protected void LookFrom(CameraPose pose) => LookFrom(pose.Position, pose.Pivot);
}

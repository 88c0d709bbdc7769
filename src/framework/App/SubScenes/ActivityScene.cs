namespace Mobbi;

/// <summary>
/// Base class for the main scene of an activity, with the objects that all its sub-scenes share: the transition system, the camera rig, the
/// swipe area, the buttons and, optionally, a common landscape.
/// </summary>
public abstract class ActivityScene : Scene
{
    /// <summary>Names of the activity's sub-scenes, from left to right.</summary>
    public IReadOnlyList<string> SubScenes { get; protected internal set; } = [];

    /// <summary>Name of the sub-scene in which the activity starts, or empty for the default one.</summary>
    public string FirstSubScene { get; internal set; } = "";

    /// <summary>
    /// Transition system, which moves the view between sub-scenes. Its settings can be changed in <see cref="Scene.Build"/>.
    /// </summary>
    protected TransitionSystem Transitions { get; private set; } = null!;

    /// <summary>Camera for sub-scenes that share a landscape. Other sub-scenes have their own cameras.</summary>
    protected Camera SharedCamera { get; private set; } = null!;

    protected override void BuildAll()
    {
        var cameraWrapper = Add("Camera wrapper", AbstractSubScene.DefaultCameraPosition).Transform;
        var cameraPivot = Add("Camera pivot", AbstractSubScene.DefaultCameraTarget).Transform;
        SharedCamera = cameraWrapper.Object.AddSwayingCamera(cameraPivot);
        SharedCamera.RequireInParents<CameraGyroEffect>().Transform.LookAt(cameraPivot.Position);
        AddTransitions(cameraWrapper, cameraPivot);
        Add<SwipeArea>(name: "Swipe area");
        AddViews();
        Add<AudioManagerSettingsHandler>(name: "Sound settings");
        ActivityButtons.AddTo(this, Transitions, hasArrows: SubScenes.Count > 1);
        Build();
        if (SubScenes.Contains(FirstSubScene)) Transitions.initSceneName = FirstSubScene;
        MoveCameraToFirstSubScene(cameraWrapper, cameraPivot);
    }

    void AddTransitions(Transform cameraWrapper, Transform cameraPivot)
    {
        Transitions = Add("Transitions").Add<TransitionSystem>();
        Transitions.cameraWraperTransform = cameraWrapper;
        Transitions.gyroPivotTransform = cameraPivot;
        Transitions.sceneNames = [.. SubScenes];
        Transitions.loopTransitionDistance = Grid.SubSceneSpacing;
    }

    void AddViews()
    {
        var wrapAroundView = Add<WrapAroundView>(name: "Round view");
        wrapAroundView.transitionSystem = Transitions;
        wrapAroundView.mainCamera = SharedCamera;
        var pagedView = Add<PagedView>();
        pagedView.transitionSystem = Transitions;
        pagedView.activityCamera = SharedCamera;
    }

    void MoveCameraToFirstSubScene(Transform cameraWrapper, Transform cameraPivot)
    {
        int startIndex = Math.Max(Array.IndexOf(Transitions.sceneNames, Transitions.initSceneName), 0);
        var startOffset = new Vector3(startIndex * Grid.SubSceneSpacing, 0, 0);
        cameraWrapper.Position += startOffset;
        cameraPivot.Position += startOffset;
    }
}

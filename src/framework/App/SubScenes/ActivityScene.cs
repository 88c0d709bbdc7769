namespace Mobbi;

/// <summary>
/// The scene around the sub-scenes of an activity: the rig that goes from one to the next, what swipes begin on, and the buttons. What
/// is built here is in all sub-scenes: the land, if they share it.
/// </summary>
public abstract class ActivityScene : Scene
{
    /// <summary>The names of its sub-scenes, from left to right.</summary>
    public IReadOnlyList<string> SubScenes { get; protected internal set; } = [];

    /// <summary>Where it begins, if somebody has asked for one of them.</summary>
    public string First { get; internal set; } = "";

    /// <summary>How the view moves is set here.</summary>
    protected TransitionSystem Transitions { get; private set; } = null!;

    /// <summary>The camera of sub-scenes that share land. Others have their own.</summary>
    protected Camera SharedCamera { get; private set; } = null!;

    protected override void BuildAll()
    {
        var wrapper = Add("Camera wrapper", AbstractSubScene.DefaultCameraPosition).Transform;
        var pivot = Add("Camera pivot", AbstractSubScene.DefaultCameraTarget).Transform;
        SharedCamera = wrapper.Object.AddSwayingCamera(pivot);
        SharedCamera.RequireAbove<CameraGyroEffect>().Transform.LookAt(pivot.Position);

        Transitions = Add("Transitions").Add<TransitionSystem>();
        Transitions.cameraWraperTransform = wrapper;
        Transitions.gyroPivotTransform = pivot;
        Transitions.sceneNames = [.. SubScenes];
        Transitions.loopTransitionDistance = Grid.SubSceneSpacing;
        Add<SwipeArea>(name: "Swipe area");
        var round = Add<WrapAroundView>(name: "Round view");
        round.transitions = Transitions;
        round.mainCamera = SharedCamera;
        var pages = Add<PagedView>();
        pages.transitions = Transitions;
        pages.activityCamera = SharedCamera;
        Add<AudioManagerSettingsHandler>(name: "Sound settings");
        ActivityButtons.AddTo(this, Transitions, hasArrows: SubScenes.Count > 1);
        Build();
        if (SubScenes.Contains(First)) Transitions.initSceneName = First;
        var start = new Vector3(Math.Max(Array.IndexOf(Transitions.sceneNames, Transitions.initSceneName), 0) * Grid.SubSceneSpacing, 0, 0);
        wrapper.Position += start;
        pivot.Position += start;
    }
}

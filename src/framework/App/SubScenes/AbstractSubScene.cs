namespace Mobbi;

/// <summary>
/// One place of an activity, with its own light, sky and sounds. It is a world of its own around the origin, of any extent, with its own
/// camera; where it comes in the row is not its affair. Play sets derive from <c>SubScene</c>, which comes with words for furniture.
/// </summary>
public abstract class AbstractSubScene : Scene
{
    /// <summary>From where a place is looked at, unless it says otherwise: 25 units wide at its middle, times its toy size.⧉2</summary>
    public static readonly Vector3 DefaultCameraPosition = new(0, 8, -24);
    public static readonly Vector3 DefaultCameraTarget = new(0, 5.057f, 4);

    protected AbstractSubScene() => IsIsolated = !SharesLandscape;

    /// <summary>The view sets out for it: things should be in their places.</summary>
    public event Action? Entering
    {
        add => Data.OnTransitionIn += value;
        remove => Data.OnTransitionIn -= value;
    }

    /// <summary>The view has arrived: play begins.</summary>
    public event Action? Arrived
    {
        add => Data.OnTransitionComplete += value;
        remove => Data.OnTransitionComplete -= value;
    }

    /// <summary>The view leaves: play ends.</summary>
    public event Action? Leaving
    {
        add => Data.OnTransitionAway += value;
        remove => Data.OnTransitionAway -= value;
    }

    /// <summary>Its index in the row; -1 for one that stands alone.</summary>
    public int Order { get; internal set; } = -1;

    /// <summary>The middle of the place in the world: zero, unless it shares land.</summary>
    public Vector3 Origin => new(IsIsolated ? 0 : Math.Max(Order, 0) * Grid.SubSceneSpacing, 0, 0);

    /// <summary>
    /// It stands beside its neighbours on the land that the activity builds, within 13 units to both sides, and the activity's camera
    /// travels along. All places of a play set do, or none.
    /// </summary>
    protected virtual bool SharesLandscape => false;

    /// <summary>Loops, sky and field of view are set here.</summary>
    protected TransitionData Data { get; private set; } = null!;

    /// <summary>The light of the place.</summary>
    public LightingZone LightingZone { get; private set; } = null!;

    /// <summary>The camera, the buttons and gravity, for as long as the child is here.</summary>
    public SubSceneSession Session { get; private set; } = null!;

    /// <summary>The camera of a place that does not share land.</summary>
    protected Camera OwnCamera => MainCamera ?? throw new InvalidOperationException($"{Name} shares land, and has no camera of its own.");

    /// <summary>What parents are told about it.</summary>
    internal Lesson? Lesson { get; set; }

    protected override void BuildAll()
    {
        var place = Add(Name);
        LightingZone = place.Add<LightingZone>();
        Data = place.Add<TransitionData>();
        Data.order = Order;
        Data.cameraRef = place.AddChild("Camera place", DefaultCameraPosition * ToySize).Transform;
        Data.gyroPivotRef = place.AddChild("Camera pivot", DefaultCameraTarget * ToySize).Transform;
        Data.fourToThreeScreenCamOffset *= ToySize;
        if (IsIsolated || Order < 0) AddCamera(place);
        Session = SubSceneSession.AddTo(place, Data, Lesson);
        place.Add<CrowdAvoidance>();
        place.Add<TouchFeedback>();
        Build();
        foreach (var root in Roots) root.Transform.LocalPosition += Origin;
    }

    /// <summary>
    /// From where this place is looked at. In a narrow window the camera steps back until it sees as much from left to right.
    /// </summary>
    protected void LookFrom(Vector3 camera, Vector3 pivot)
    {
        Data.cameraRef.LocalPosition = camera;
        Data.gyroPivotRef.LocalPosition = pivot;
        Data.fourToThreeScreenCamOffset = Vector3.Distance(camera, pivot) / 3;
    }

    /// <inheritdoc cref="LookFrom(Vector3, Vector3)"/>
    protected void LookFrom(CameraPose pose) => LookFrom(pose.Position, pose.Pivot);

    /// <summary>
    /// The canvas of a flat game. It stands before the camera of the place and slides with it; toys and sprays are before or behind it.
    /// </summary>
    /// <param name="size">How many of its units always show.</param>
    /// <param name="distance">From the camera; by default 20 units of the toys, a little in front of those at z 0.</param>
    /// <example when="For every scene" seen="Farm/Pairs">`AddCanvas`, `UiOrder`, `UiMask.Shape`, `AddToy`, `PointBefore`</example>
    protected UiRoot AddCanvas(string name, Vector2 size, float? distance = null)
    {
        var canvas = Add<UiRoot>(name: name);
        canvas.ReferenceSize = size;
        canvas.PlaneDistance = distance ?? 20 * ToySize;
        canvas.Camera = OwnCamera;
        return canvas;
    }

    /// <summary>Adds who runs the play here, and lets him hear when the child comes and goes.</summary>
    protected T AddController<T>(Vector3 position = default) where T : Component, ISceneController, new()
    {
        var controller = Add<T>(position);
        controller.transitionData = Data;
        Entering += controller.HandleTransitionIn;
        Arrived += controller.HandleTransitionInComplete;
        Leaving += controller.HandleTransitionAway;
        Data.OnOutOfSight += controller.HandleOutOfSight;
        return controller;
    }

    void AddCamera(SceneObject place)
    {
        var own = place.AddChild("Camera rig").Add<SubSceneCameraRig>();
        own.data = Data;
        own.stage = LightingZone;
        own.mainCamera = MainCamera = own.Object.AddSwayingCamera(Data.gyroPivotRef, ToySize);
        own.cameraParent = MainCamera.RequireAbove<CameraGyroEffect>().Transform;
    }
}

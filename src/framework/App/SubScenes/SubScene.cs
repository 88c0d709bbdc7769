namespace Mobbi;

/// <summary>
/// One place of an activity, with its own light, sky and sounds. It builds around its own middle; where it stands in the row is not its
/// affair. Opened by itself, it brings a camera.
/// </summary>
public abstract class SubScene : Scene
{
    /// <summary>From where a place is looked at, unless it says otherwise: 25 units wide at its middle.</summary>
    public static readonly Vector3 UsualCamera = new(0, 8, -24), UsualPivot = new(0, 5.057f, 4);

    /// <summary>The view sets out for it: things should be in their places.</summary>
    public event Action? Entered;

    /// <summary>The view has arrived: play begins.</summary>
    public event Action? Reached;

    /// <summary>The view leaves: play ends.</summary>
    public event Action? Left;

    /// <summary>Its index in the row; -1 for one that stands alone.</summary>
    public int Order { get; internal set; } = -1;

    /// <summary>The middle of the place in the world. Pieces that count with fixed places of the world add it.</summary>
    public Vector3 Origin => new(Math.Max(Order, 0) * Grid.Neighbour, 0, 0);

    /// <summary>Loops, sky and field of view are set here.</summary>
    protected TransitionData Data { get; private set; } = null!;

    /// <summary>The light of the place.</summary>
    protected Stage Stage { get; private set; } = null!;

    protected override void BuildAll()
    {
        var place = Add(Name);
        Stage = place.With<Stage>();
        Data = place.With<TransitionData>();
        place.With<OwnCamera>();
        Data.order = Order;
        (Data.cameraRef, Data.gyroPivotRef) = (place.Child("Camera place", UsualCamera).Transform, place.Child("Camera pivot", UsualPivot).Transform);
        Data.OnTransitionIn += () => Entered?.Invoke();
        Data.OnTransitionComplete += () => Reached?.Invoke();
        Data.OnTransitionAway += () => Left?.Invoke();
        Build();
        foreach (var root in Roots) root.Transform.LocalPosition += Origin;
    }

    /// <summary>Adds who runs the play here, and lets him hear when the child comes and goes.</summary>
    protected T AddController<T>(Vector3 at = default) where T : Component, ISceneController, new()
    {
        var controller = Add<T>(at);
        controller.transitionData = Data;
        Entered += controller.HandleTransitionIn;
        Reached += controller.HandleTransitionInComplete;
        Left += controller.HandleTransitionAway;
        return controller;
    }
}

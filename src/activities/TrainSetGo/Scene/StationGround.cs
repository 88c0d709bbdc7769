namespace Mobbi.TrainSetGo;

/// <summary>
/// Ground of a station, with methods to add objects to it. Positions are relative to the centre of the station. The track runs behind the
/// platform.
/// </summary>
public sealed class StationGround
{
    /// <summary>X coordinate where the engine stops, relative to the centre of the station.</summary>
    public const float EngineX = 5;

    readonly Scene scene;

    internal StationGround(Scene scene, string name, int section)
    {
        this.scene = scene;
        Centre = scene.Add(name, new(Railway.GetSectionCentreX(section), 0, 0)).Transform;
        Object.Add<TrainStation>();
        var parking = Object.AddChild("Parking point", new(EngineX, RailwayTracks.TrainHeight, Railway.RailsZ));
        Focus = Object.AddChild("Camera focus", new(0, 3.9f, Railway.RailsZ)).Transform;
        Trigger = parking.Add<TrainStationTrigger_TSG>(trigger =>
        {
            trigger.parkingPoint = parking.Transform;
            trigger.cameraFocusPoint = Focus;
        });
    }

    /// <summary>Centre of the station. All positions are relative to it.</summary>
    public Transform Centre { get; }

    public SceneObject Object => Centre.Object;

    /// <summary>Camera focus point while the train is at this station. Can be moved.</summary>
    public Transform Focus { get; }

    public TrainStationTrigger_TSG Trigger { get; }

    /// <summary>Sets the camera's field of view and pitch while the train is at this station.</summary>
    public void SetLens(LensSettings lens) => Trigger.lens = lens;

    public SceneObject Add(IPrefab toy, Vector3 position = default, float yaw = 0, float scale = 1, string? name = null) =>
        scene.Add(toy, position, yaw, scale, Centre, name);

    public Transform AddPoint(string name, Vector3 position, float yaw = 0) => Object.AddChild(name, position, new(0, yaw, 0)).Transform;

    /// <summary>Adds a seat for a figure. It faces the camera by default.</summary>
    public TottleAttachPoint_TSG AddSeat(string name, Vector3 position, float yaw = 180) =>
        AddPoint(name, position, yaw).Add<TottleAttachPoint_TSG>(seat => seat.shouldTriggerSit = true);

    /// <summary>
    /// Adds a figure. If it waits at the station, add it to the controller's <see cref="TrainStationController_TSG.trainStopTottles"/> too.
    /// </summary>
    /// <param name="configure">Configures the figure.</param>
    public T AddFigure<T>(Appearance appearance, Vector3 position, float yaw = 180, Action<T>? configure = null)
        where T : TSG_Tottle, new()
    {
        var person = Add(Toy.Person(appearance), position, yaw, name: appearance.Name);
        return person.AddStationFigure(isAdult: appearance.Age != Age.Child, configure);
    }

    public TSG_Tottle AddFigure(Appearance appearance, Vector3 position, float yaw = 180) =>
        AddFigure<TSG_Tottle>(appearance, position, yaw);

    /// <summary>Adds three confetti cannons in front of the platform.</summary>
    public ConfettiController_TSG AddConfetti() => Object.AddChild("Confetti").Add<ConfettiController_TSG>(confetti =>
    {
        confetti.activeSceneCheckObject = Object;
        confetti.confettiLeft = AddCannon(-9, tilt: -22);
        confetti.confettiCenter = AddCannon(0, tilt: 0);
        confetti.confettiRight = AddCannon(9, tilt: 22);

        ParticleSystem AddCannon(float x, float tilt)
        {
            var cannon = scene.Add(ParticleEffect.Confetti, new(x, 0, -2), parent: confetti.Transform);
            cannon.Transform.RotateInWorld(z: tilt);
            return cannon.Require<ParticleSystem>();
        }
    });

    /// <summary>Adds the controller of the station. The station's activity starts when the train arrives and ends when it leaves.</summary>
    /// <param name="configure">Configures the controller.</param>
    public T AddController<T>(Action<T> configure) where T : TrainStationController_TSG, new()
    {
        var controller = Object.Add<T>(controller =>
        {
            controller.agentBounds = Object.AddChild("Walking ground", new(0, 0, 1)).Add<AgentBounds>();
            controller.agentBounds.width = 30;
            controller.agentBounds.depth = 11;
            controller.backDragBoundary = AddPoint("Back", new(0, 0, 4.4f));
            controller.frontDragBoundary = AddPoint("Front", new(0, 0, 1));
            configure(controller);
        });
        Trigger.OnTrainEnterStation += controller.HandleActivityEnter;
        Trigger.OnTrainExitStation += controller.HandleActivityExit;
        return controller;
    }
}

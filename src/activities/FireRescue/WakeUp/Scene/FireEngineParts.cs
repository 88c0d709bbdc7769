using Mobbi.Paths;
using Mobbi.Sensors;
using static Toybox.AnimatorState;

namespace Mobbi.FireRescue;

/// <summary>Builds the fire engine with its driver, its sensors, its blue lights and its map.</summary>
sealed class FireEngineParts(SubScene scene, WakeUpSceneController firehouse)
{
    static readonly Vector3 enginePosition = new(.5f, 0, 4.4f);

    static readonly AnimatorController driverController =
        FigureControllers.Figure.With("Driver", StationAnimators.SeatedFright, While("IsDriving", SeatedClips.Steering));

    public void Build()
    {
        var engine = scene.Add(FireEngineModel.Toy, enginePosition, yaw: -90);
        engine.Add<PhysicsBody>(static body => body.IsDynamic = false);
        var truck = engine.Add<WakeUpFireTruck>();
        firehouse.fireTruck = truck;
        truck.goAwayForRescue = AddPath("Way out", enginePosition, enginePosition.Add(x: -1.5f), new(-6, 0, 4.1f), new(-17, 0, 6.4f));
        truck.comebackToStation = AddPath("Way back", new(-17, 0, 6.4f), new(-8, 0, 4.4f), enginePosition.Add(x: -3), enginePosition);
        truck.lowerSensor = AddSensor(engine, "Lower sensor", height: .8f);
        truck.upperSensor = AddSensor(engine, "Upper sensor", height: 2.4f);
        truck.openDoorSensor = scene.Add("Zone of the door", new(-5.8f, 1, 4.3f)).WithBoxCollider(new(3.4f, 2, 3), isTrigger: true);
        truck.parkingSensor = scene.Add("Parking zone", enginePosition.Add(x: 2.4f, y: 1)).WithBoxCollider(new(.6f, 2, 2), isTrigger: true);

        truck.siren = engine.Add<WakeUpFiretruckSiren>();
        truck.siren.left = AddBlueLight(engine, FireEngineModel.BlueLightPositions[0]);
        truck.siren.right = AddBlueLight(engine, FireEngineModel.BlueLightPositions[1]);
        truck.firetruckDriver = AddDriver(engine.AddAttachPoints()[0]);
        AddMap(engine);
    }

    WayPath AddPath(string name, params Vector3[] points)
    {
        var path = scene.Add<WayPath>(name: name);
        path.points = points;
        return path;
    }

    // Adds a sensor beside the fire engine, in the plane in which the figures walk.
    static RaycastSensor AddSensor(SceneObject engine, string name, float height)
    {
        var position = FromSideView(new(FireEngineModel.FrontX, height, 3.4f));
        return engine.AddChild(name, position).Add<RaycastSensor>(static sensor =>
        {
            sensor.layerMask = 1 << FireBrigade.FigureLayer;
            sensor.raysPerDirection = 2;
            sensor.maxRayDegrees = 35;
            sensor.rayLength = 1.6f;
        });
    }

    static Glow AddBlueLight(SceneObject engine, Vector3 position)
    {
        return engine.AddChild("Blue light", FromSideView(position.Add(y: .3f))).Add<Glow>(static light =>
        {
            light.Colour = new(0x4C9CFF);
            light.Radius = 3.4f;
            light.Range = 12;
        });
    }

    WakeUpDriver AddDriver(AttachPoint seat)
    {
        var person = scene.Add(Toy.Person(Characters.Firefighter), seat.Transform.Position, name: "Driver");
        person.Require<Animator>().Controller = driverController;
        var figure = person.AddFigure<WakeUpDriver>();
        foreach (var collider in person.GetAllInChildren<Collider>()) collider.IsEnabled = false;
        seat.attachedItem = figure;
        return figure;
    }

    void AddMap(SceneObject engine)
    {
        var map = engine.AddChild("Map", FromSideView(FireEngineModel.MapPosition), new(0, 90, 0));
        firehouse.gps = map.WithBoxCollider(new(FireEngineModel.MapSize, .3f)).Add<WakeUpGPS>(gps =>
        {
            gps.screen = map.Add<SpriteRenderer>(static screen => screen.Size = FireEngineModel.MapSize);
            gps.calmTexture = MapTextures.Calm;
            gps.mayhemTexture = MapTextures.Mayhem;
            gps.flickTexture = MapTextures.Flicker;
        });
    }

    /// <summary>
    /// Converts a position in a vehicle's model to the vehicle's local space. In the model, x points forward and z points towards the
    /// camera.
    /// </summary>
    static Vector3 FromSideView(Vector3 position) => new(-position.Z, position.Y, position.X);
}

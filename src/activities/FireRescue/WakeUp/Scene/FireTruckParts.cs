using Mobbi.Paths;
using Mobbi.Sensors;
using static Toybox.AnimatorState;

namespace Mobbi.FireRescue;

/// <summary>Builds the fire truck with its driver, obstacle sensors, blue lights and map display.</summary>
sealed class FireTruckParts(SubScene scene, WakeUpSceneController firehouse)
{
    static readonly Vector3 truckPosition = new(.5f, 0, 4.4f);

    static readonly AnimatorController driverController =
        FigureControllers.Figure.With("Driver", StationAnimators.SeatedFreaking, While("IsDriving", SeatedClips.Steering));

    public void Build()
    {
        var truckObject = scene.Add(FireTruckModel.Toy, truckPosition, yaw: -90);
        truckObject.Add<PhysicsBody>(static body => body.IsDynamic = false);
        var truck = truckObject.Add<WakeUpFireTruck>();
        firehouse.fireTruck = truck;
        truck.goAwayForRescue = AddPath("Exit path", truckPosition, truckPosition.Add(x: -1.5f), new(-6, 0, 4.1f), new(-17, 0, 6.4f));
        truck.comebackToStation = AddPath("Way back", new(-17, 0, 6.4f), new(-8, 0, 4.4f), truckPosition.Add(x: -3), truckPosition);
        truck.lowerSensor = AddSensor(truckObject, "Lower sensor", height: .8f);
        truck.upperSensor = AddSensor(truckObject, "Upper sensor", height: 2.4f);
        truck.openDoorSensor = scene.Add("Door trigger", new(-5.8f, 1, 4.3f)).WithBoxCollider(new(3.4f, 2, 3), isTrigger: true);
        truck.parkingSensor = scene.Add("Parking zone", truckPosition.Add(x: 2.4f, y: 1)).WithBoxCollider(new(.6f, 2, 2), isTrigger: true);

        truck.siren = truckObject.Add<WakeUpFiretruckSiren>();
        truck.siren.left = AddBlueLight(truckObject, FireTruckModel.BlueLightPositions[0]);
        truck.siren.right = AddBlueLight(truckObject, FireTruckModel.BlueLightPositions[1]);
        truck.firetruckDriver = AddDriver(truckObject.AddAttachPoints()[0]);
        AddMap(truckObject);
    }

    WayPath AddPath(string name, params Vector3[] points)
    {
        var path = scene.Add<WayPath>(name: name);
        path.points = points;
        return path;
    }

    // Adds a ray cast sensor that detects figures in front of the fire truck. The sensor is in the plane in which the figures walk.
    static RaycastSensor AddSensor(SceneObject truckObject, string name, float height)
    {
        var position = FromSideView(new(FireTruckModel.FrontX, height, 3.4f));
        return truckObject.AddChild(name, position).Add<RaycastSensor>(static sensor =>
        {
            sensor.layerMask = 1 << FireBrigade.FigureLayer;
            sensor.raysPerDirection = 2;
            sensor.maxRayDegrees = 35;
            sensor.rayLength = 1.6f;
        });
    }

    static Glow AddBlueLight(SceneObject truckObject, Vector3 position)
    {
        return truckObject.AddChild("Blue light", FromSideView(position.Add(y: .3f))).Add<Glow>(static light =>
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

    void AddMap(SceneObject truckObject)
    {
        var map = truckObject.AddChild("Map", FromSideView(FireTruckModel.MapPosition), new(0, 90, 0));
        firehouse.gps = map.WithBoxCollider(new(FireTruckModel.MapSize, .3f)).Add<WakeUpGPS>(gps =>
        {
            gps.screen = map.Add<SpriteRenderer>(static screen => screen.Size = FireTruckModel.MapSize);
            gps.calmTexture = MapTextures.Calm;
            gps.mayhemTexture = MapTextures.Mayhem;
            gps.flickTexture = MapTextures.Flicker;
        });
    }

    /// <summary>Converts a position from a vehicle's model space, with x forward and z towards the camera, to its local space.</summary>
    static Vector3 FromSideView(Vector3 position) => new(-position.Z, position.Y, position.X);
}

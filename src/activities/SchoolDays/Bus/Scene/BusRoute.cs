namespace Mobbi.SchoolDays;

/// <summary>Builds the route of the school bus: three stops with a waiting kid, a zebra crossing with animals, and the school.</summary>
static class BusRoute
{
    static readonly AnimatorController pedestrianController = AnimalControllers.Animal.WithAliases("TapReaction = Tap");

    /// <summary>Adds all stops. Each one stays hidden until the bus approaches it.</summary>
    public static StopManager AddRoute(this SubScene scene, BusSceneController game)
    {
        var route = scene.Add<StopManager>(name: "Route");
        route.bounds = (-8, 12.5f);
        route.stops.Add(scene.AddBusStop(Characters.Leo));
        route.stops.Add(scene.AddBusStop(Characters.Zuri));
        route.stops.Add(scene.AddBusStop(Characters.Mei));
        route.stops.Add(scene.AddCrossing());
        route.destination = scene.AddSchool(game);
        return route;
    }

    static Stop AddBusStop(this SubScene scene, Appearance kid)
    {
        const float PavementHeight = .05f;
        Vector3 kidPosition = new(3.2f, PavementHeight, BusStreet.NearPavementZ);
        var stop = scene.AddStop($"{kid.Name} stop");
        scene.Add(BusToys.BusStop, new(4.3f, 0, BusStreet.NearPavementZ + .35f), parent: stop.Transform).AddTapResponse(sound: "sfx_bell");
        stop.kidPosition = scene.AddMarker("Waiting position", kidPosition, yaw: 215, stop.Transform);
        using (scene.WithParent(stop.Transform))
            stop.kid = scene.AddFigure<Tottle_SD>(kid, kidPosition, configure: static figure => figure.groundLevel = PavementHeight);
        return stop;
    }

    static Stop AddSchool(this SubScene scene, BusSceneController game)
    {
        const float FirstX = 2.9f;
        const float KidDistance = 1.05f;
        var stop = scene.AddStop("School");
        scene.Add(Toy.School(), new(2.4f, 0, BusStreet.HousesZ + .6f), yaw: 0, scale: 1.15f, parent: stop.Transform);
        game.kidJumpOutPoints =
        [
            AddWayOut(FirstX, BusStreet.NearPavementZ),
            AddWayOut(FirstX + KidDistance, BusStreet.NearPavementZ - .2f),
            AddWayOut(FirstX + KidDistance * 2, BusStreet.NearPavementZ),
        ];
        return stop;

        Transform AddWayOut(float x, float z) => scene.AddMarker("Exit point", new(x, .05f, z), parent: stop.Transform);
    }

    static Stop AddStop(this SubScene scene, string name)
    {
        var root = scene.Add(name);
        root.IsActive = false;
        var stop = root.Add<Stop>();
        stop.parkPosition = scene.AddMarker("Parking position", new(0, 0, BusStreet.NearLaneZ), yaw: 0, root.Transform);
        return stop;
    }

    static Stop AddCrossing(this SubScene scene)
    {
        const float CrossingX = 4.1f;
        var stop = scene.AddStop("Crossing");
        var stripes = BusToys.CreateZebraCrossing(BusStreet.ToyUnitsPerSceneUnit * (BusStreet.KerbZ - BusStreet.NearKerbZ));
        scene.Add(stripes, new(CrossingX, 0, (BusStreet.KerbZ + BusStreet.NearKerbZ) / 2), parent: stop.Transform);
        var crossing = stop.Add<ZebraCrossing>();
        crossing.origin = scene.AddMarker("Beginning", new(CrossingX, 0, BusStreet.FarPavementZ), parent: stop.Transform);
        crossing.target = scene.AddMarker("End", new(CrossingX, .05f, BusStreet.NearPavementZ), parent: stop.Transform);
        crossing.pedestrians =
        [
            AddPedestrian("duck", SFX.sd_duck_quack, turnTrigger: "TapReaction", rotationTime: .2f),
            AddPedestrian("hen", SFX.sd_chicken_cluck),
            AddPedestrian("cat", SFX.sd_cat_correct),
        ];
        return stop;

        Pedestrian AddPedestrian(string kind, string sound, string turnTrigger = "Jump", float rotationTime = .5f)
        {
            var toy = scene.Add(Toy.Animal(kind), scale: 1.5f, parent: stop.Transform);
            toy.Require<Animator>().Controller = pedestrianController;
            return toy.Add<Pedestrian>(pedestrian =>
            {
                pedestrian.animator = toy.Require<Animator>();
                pedestrian.rotationTime = rotationTime;
                pedestrian.sfx = sound;
                pedestrian.turnAnimationTag = turnTrigger;
            });
        }
    }
}

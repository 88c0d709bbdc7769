using static Toybox.AnimatorState;

namespace Mobbi.BeeKeeping;

/// <summary>Builds the truck that picks up the honey, with its driver and the attach points for jars on its loading bed.</summary>
static class HoneyTruck
{
    const float Size = 1.25f;

    /// <summary>Scale of a honey jar on the truck, relative to a jar on the shelf. Small enough for four jars side by side.</summary>
    const float JarSizeOnTruck = .78f;

    /// <summary>Vertical distance between stacked jars, in units.</summary>
    const float JarHeight = 1.06f;

    /// <summary>Height of the truck's loading bed, in the local space of the truck.</summary>
    const float BedHeight = 1.86f;

    static readonly AnimatorController controller = ObjectControllers.GetLoopController(RideClips.Still)
        .With(new AnimatorLayer("Engine", While("IsEngineRunning", RideClips.Chugging)) { IsAdditive = true });

    /// <summary>Adds the truck, which is initially hidden.</summary>
    public static TruckMovement AddTo(HoneyTruckScene scene)
    {
        var road = scene.Add("Road").Transform;
        var body = scene.Add(Toy.Lorry(Palette.Poppy, Palette.Straw), yaw: 90, scale: Size, parent: road);
        body.Require<Animator>().Controller = controller;
        AddDriver(scene, body);
        // The loading bed and the cab have separate colliders, because a tap above the loading bed must not send the truck off.
        body.DisableColliders();
        body.WithBoxCollider(new(2.6f, 1.9f, 7.3f), new(0, .95f, 0));
        body.WithBoxCollider(new(2.6f, 4, 2.5f), new(0, 2, 2.4f));
        var places = AddLoadingPlaces(scene, body);
        var movement = body.Add<TruckMovement>(truck =>
        {
            truck.tractor = road;
            truck.attachPointManager = places;
            truck.animator = body.Require<Animator>();
            truck.startPoint = scene.AddMarker("Truck entry point", new(13, 0, .8f));
            truck.reachPoint = scene.AddMarker("Loading position", new(2.55f, 0, .8f));
            truck.smoke = AddExhaust(scene, body);
            // The dust appears at the wheel that faces the player.
            truck.dust = scene.Add(ParticleEffect.RoadDust, new(1.5f, .3f, -2.2f), parent: body.Transform).Require<ParticleSystem>();
        });
        places.truck = movement;
        road.Object.IsActive = false;
        return movement;
    }

    static void AddDriver(HoneyTruckScene scene, SceneObject truck)
    {
        // The driver is turned halfway towards the player.
        var driver = scene.Add(Toy.Person(Characters.Driver), yaw: 40, scale: .9f, parent: truck.Require("Seat").Transform);
        driver.DisableColliders();
        driver.Require<Animator>().SetBool("IsSitting", true);
    }

    static TruckAttachPointManager AddLoadingPlaces(HoneyTruckScene scene, SceneObject truck) =>
        truck.Add<TruckAttachPointManager>(places =>
        {
            // Length of one scene unit in the local space of the truck.
            const float Unit = 1 / Size;
            const int Layers = 3;
            const int Columns = 4;
            for (int layer = 0; layer < Layers; layer++)
                for (int column = 0; column < Columns; column++)
                {
                    Vector3 position = new(0, BedHeight + layer * JarHeight * Unit, .42f - column * 1.5f * Unit);
                    places.TruckAttachPoints.Add(scene.AddPlace("Load", position, yaw: -90, truck.Transform, JarSizeOnTruck * Unit));
                }
        });

    static ParticleSystem AddExhaust(HoneyTruckScene scene, SceneObject truck)
    {
        var smoke = scene.Add(ParticleEffect.Smoke, new(1, 4, 1.2f), scale: .8f, parent: truck.Transform).Require<ParticleSystem>();
        smoke.PlaysOnStart = false;
        smoke.Rate = 5;
        return smoke;
    }
}

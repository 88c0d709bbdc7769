using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>Extension methods that add an ostrich that races the car, and a gull whose droppings dirty it.</summary>
static class DesertBirds
{
    /// <summary>Collision layer of the gull, which its droppings ignore.</summary>
    const int GullLayer = 20;

    /// <summary>Adds an ostrich that repeatedly overtakes the car.</summary>
    public static void AddOstrich(this Scene scene, TransitionData transitionData)
    {
        var ostrich = scene.Add(Toy.Animal("ostrich"), new(0, 0, 4.1f), yaw: 90, scale: 1.7f);
        ostrich.AddTapResponse(sound: "vo_ostrich");
        ostrich.Require<Animator>().SetFloat("walkSpeed", 5);
        var crosser = ostrich.Add<ScreenCrosser>();
        crosser.transitionData = transitionData;
        crosser.direction = ScreenCrosser.Direction.RIGHT;
        crosser.timeBetweenAppearances = 7;
        crosser.timeToMoveAcrossScreen = 9;
        crosser.overshootAmount = 2;
    }

    public static void AddGull(this Scene scene, TransitionData transitionData)
    {
        var gull = scene.Add(FlyingPrefabs.Seagull, new(0, 3.5f, 0));
        foreach (var collider in gull.GetAllInChildren<Collider>(includeInactive: true)) collider.Object.Layer = GullLayer;
        var flight = gull.Require<ScreenCrossingSeagull>();
        flight.transitionData = transitionData;
        flight.timeBetweenAppearances = 15;
        var dropping = flight.poopParticles!;
        dropping.Bursts.Clear();
        dropping.Bursts.Add(new(0, 1));
        dropping.Size = .35f;
        dropping.Lifetime = 3;
        dropping.CollisionLayers = 1;
        var splat = scene.AddSplatPrefab();
        dropping.Add<DB_DirtyCarPoopParticle>().poopSplatParticle = splat;
    }

    /// <summary>Adds the inactive prefab for the splat of a bird dropping.</summary>
    static SceneObject AddSplatPrefab(this Scene scene)
    {
        var splat = scene.Add("Splat");
        splat.IsActive = false;
        splat.Add<ParticleSystem>(static system =>
        {
            system.Texture = SplatPictures.White;
            system.LiesFlat = true;
            system.DestroysObject = true;
            system.Loops = false;
            system.SimulatesInWorld = false;
            system.Rate = 0;
            system.Bursts.Add(new(0, 1));
            system.Speed = 0;
            system.Size = 1.1f;
            system.Lifetime = 8;
        });
        return splat;
    }
}

namespace Mobbi.BeeKeeping;

/// <summary>Builds the two bees in the farmyard, which are inactive until they fly in.</summary>
static class YardBees
{
    /// <summary>Adds the bee that carries pollen to the hive.</summary>
    public static Bee_HNEY AddBusyBee(HoneyTruckScene scene) =>
        AddBee<Bee_HNEY>(scene, "Busy bee", (bee, body) =>
        {
            // These positions are away from the buttons, because a tap that misses the bee could otherwise leave the scene.
            // The entry point is so far away that the bee is sitting on the hive while the visiting bee passes above.
            bee.startPosition = scene.AddMarker("Resting bee entry point", new(2.4f, 10.5f, 1.2f));
            bee.stopPosition = scene.AddMarker("Hive lid landing point", new(-4.15f, 2.55f, .4f), yaw: 150);
            bee.endPosition = scene.AddMarker("Resting bee exit point", new(-3, 8.8f, 0));
            bee.depositPollenParticles = scene.AddBurst(ParticleEffect.Sparkles, new(0, .5f, 0), body.Transform, scale: .8f, seconds: .4f);
            bee.depositPollenParticles.Rate = 40;
            bee.animator = body.Require<Animator>();
        });

    /// <summary>Adds an inactive bee with a component of the given type.</summary>
    static T AddBee<T>(HoneyTruckScene scene, string name, Action<T, SceneObject> configure) where T : Component, new()
    {
        var body = scene.Add(Toy.Animal("bee"), new(-12, 5, 1), yaw: 90, scale: 1.3f, name: name).MakeCollidersTriggers();
        body.Require<Animator>().Controller = BeeAnimators.Bee;
        var bee = body.Add<T>(component => configure(component, body));
        body.IsActive = false;
        return bee;
    }

    /// <summary>Adds the bee that flies across the farmyard when the player enters the scene.</summary>
    public static BeeStart_HNEY AddVisitor(HoneyTruckScene scene) =>
        AddBee<BeeStart_HNEY>(scene, "Visiting bee", (bee, body) =>
        {
            bee.startPoint = scene.AddMarker("Passing bee entry point", new(-11, 4, 2));
            bee.endPoint = scene.AddMarker("Passing bee exit point", new(11, 4, 2));
            bee.animator = body.Require<Animator>();
        });
}

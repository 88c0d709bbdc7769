namespace Mobbi.RescueAdventure;

/// <summary>Adds the seagull above the street, and the pavement collider for its droppings.</summary>
static class SeagullSetup
{
    /// <summary>Physics layer of the pavement, which the seagull's droppings can hit.</summary>
    const int PavementLayer = 20;

    /// <summary>Adds the seagull, which flies past from time to time.</summary>
    public static void AddSeagull(this SubScene scene)
    {
        var gull = scene.Add(FlyingPrefabs.CreateSeagull<Seagull>(), new(0, 2.7f, 2.5f)).Require<Seagull>();
        gull.transitionData = scene.ViewSettings;
        gull.chanceToAppear = .3f;
        gull.direction = ScreenCrosser.Direction.LEFT;
        gull.flyLoop = gull.Object.AddChild("Wings").AddSoundLoop(scene.FindSound("wings_flapping_loop"));
        gull.poopParticles!.Lifetime = 2;
        gull.poopParticles.CollisionLayers = 1u << PavementLayer;
        scene.AddPavement();
    }

    static void AddPavement(this SubScene scene)
    {
        var pavement = scene.Add("Pavement", new(0, 0, 2.5f)).WithBoxCollider(new(30, .1f, 4));
        pavement.Layer = PavementLayer;
        pavement.Add<SwipeSurface>();
        pavement.Add<ParticleCollisionAudioHandler>(splat =>
        {
            splat.aSource = pavement.Add<SoundSource>();
            splat.collisionAudio = scene.FindSound("poop_splat");
        });
    }
}

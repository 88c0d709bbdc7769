namespace Mobbi.RescueAdventure;

/// <summary>Adds the fire in a drum, with its flames, its smoke, and colliders for touch and water.</summary>
static class FireSetup
{
    /// <summary>Adds the drum with the fire, which is not lit yet.</summary>
    public static Fire AddFire(this SubScene scene)
    {
        // Far enough behind the firemen that they never stand in the flames.
        var root = scene.Add("Fire", new(.35f, 0, 1));
        float drumHeight = FireDrum.Height * scene.ToyScale;
        root.AddChild("Drum", scale: scene.ToyScale).WithModel(FireDrum.Model);
        var flames = AddFlames(root, drumHeight - .08f);
        // The collider of the fire is lower than the highest flames, so that it never covers the alarm bell.
        AddCollider(root, height: 2.5f);
        var heat = AddHeat(root);
        return root.Add<Fire>(fire =>
        {
            fire.waterTarget = heat;
            fire.flames = flames.Transform;
            fire.flicker = flames.RequireInChildren<Flicker>();
            fire.face = fire.flicker.Object.AddChild("Face", FlameFaces.Position).AddRenderer(FlameFaces.Grin);
            fire.smokeParticleSystem = scene.AddSmoke(root, drumHeight + .4f);
            fire.fireSquirtTarget = scene.AddMarker("Target", new(0, 1.15f, 0), parent: root.Transform);
            scene.AddSounds(fire);
        });
    }

    static SceneObject AddFlames(SceneObject fire, float height)
    {
        var flames = fire.AddChild("Flames", new(0, height, 0));
        var flame = flames.AddChild("Flame", scale: 2.5f);
        flame.Transform.Sizing = Sizing.Toy;
        new Flame { Range = 9 }.Build(flame);
        return flames;
    }

    /// <summary>Adds the collider that lets water hit the fire while it is burning.</summary>
    static SceneObject AddHeat(SceneObject fire)
    {
        var heat = SubScene.MakeTemplate(fire.AddChild("Heat"));
        heat.Layer = FireYardLayers.Fire;
        AddCollider(heat, height: 3);
        return heat;
    }

    static void AddCollider(SceneObject target, float height) => target.Add<CapsuleCollider>(collider =>
    {
        collider.Centre = new(0, height / 2, 0);
        collider.Radius = .62f;
        collider.Height = height;
    });

    static ParticleSystem AddSmoke(this SubScene scene, SceneObject fire, float height)
    {
        var smoke = scene.Add(ParticleEffect.Smoke, new(0, height, 0), parent: fire.Transform).Require<ParticleSystem>();
        smoke.Rate = 0;
        return smoke;
    }

    static void AddSounds(this SubScene scene, Fire fire)
    {
        fire.aSourceFireLoop = fire.Object.AddChild("Crackling").AddSoundLoop(scene.FindSound("fire_burning_loop"));
        fire.aSourceSteamLoop = fire.Object.AddChild("Steam").AddSoundLoop(scene.FindSound("steam_fizz_loop"));
        fire.aSourceEffects = fire.Object.Add<SoundSource>();
        fire.fireTapClip = scene.FindSound("fire_blaze_whoosh");
    }
}

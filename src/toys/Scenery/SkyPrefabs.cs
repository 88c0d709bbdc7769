using Mobbi;

namespace Toybox.Toys.Scenery;

/// <summary>What hangs and flies in skies and answers to touches, ready to be added to a scene.</summary>
public static class SkyPrefabs
{
    static readonly AnimatorController gullMoves = AnimalMoves.Animal.WithAliases("Bounce = Somersault");

    static readonly Model rays = Model.Create(static mesh => mesh.SunRays());
    static readonly Model face = Model.Create(static mesh => mesh.SunFace());
    static readonly Model flake = Model.Create(static mesh =>
        {
            mesh.Paint = Paint.Tinted.Shine(.2f);
            for (int i = 0; i < 3; i++)
                using (mesh.At(default, roll: i * 60)) mesh.AddBox(new(.9f, .2f, .2f), .09f);
        });

    /// <summary>Turns when it is clicked, but keeps its smile upright. The sky of an activity may switch it on and off.</summary>
    public static InteractiveToy Sun { get; } = new("Sun_Group", static sceneObject =>
    {
        var turning = sceneObject.AddChild("Rays");
        turning.Add<ModelRenderer>().Model = rays;
        var moves = turning.Add<Animator>(static animator => animator.Controller = ThingMoves.Sun);
        var smiling = sceneObject.AddChild("Face");
        smiling.Add<ModelRenderer>().Model = face;
        smiling.Add<StaysUpright>();
        sceneObject.Add<SphereCollider>().Radius = 2.6f;
        var voice = sceneObject.Add<SoundSource>();
        sceneObject.Add<Interactive_Sun>(sun =>
        {
            sun.sunSprites = [turning.Require<ModelRenderer>(), smiling.Require<ModelRenderer>()];
            sun.animator = moves;
            sun.aSource = voice;
            sun.aClip = Sound.Clip("sun_spin");
        });
    });

    /// <summary>Rides along with the camera; its rays spin and it wobbles.</summary>
    public static InteractiveToy RidingSun { get; } = new("Sun", static sceneObject =>
    {
        Toy.Sun().Build(sceneObject);
        var handle = sceneObject.OverrideJoint(Joint.Rotor);
        var voice = sceneObject.Add<SoundSource>();
        sceneObject.Add<Sun2022>(sun => (sun.animator, sun.sunTransform, sun.audioVarriables) =
            (sceneObject.Get<Animator>(), handle, new(voice, Sound.Clip("sun_spin"))));
    });

    /// <summary>Rides along with the camera and bounces.</summary>
    public static InteractiveToy Moon { get; } = new("Moon", static sceneObject =>
    {
        Toy.Moon().Build(sceneObject);
        var voice = sceneObject.Add<SoundSource>();
        sceneObject.Add<SpriteMoon2022>(moon => (moon.animator, moon.audioVarriables) =
            (sceneObject.Get<Animator>(), new(voice, Sound.Clip("moon_bounce"))));
    });

    /// <summary>Drifts about its place, and rains or snows when it is let go.</summary>
    public static InteractiveToy RainCloud { get; } = new("Rain cloud", static sceneObject =>
    {
        Toy.Cloud().Build(sceneObject);
        var drop = sceneObject.AddChild("Drop");
        drop.IsActive = false;
        drop.Add<ModelRenderer>();
        drop.Add<RainDrops>();
        var falling = sceneObject.AddChild("Rain drops", new(0, .2f, .1f)).Transform;
        var voice = sceneObject.Add<SoundSource>();
        sceneObject.Add<Mobbi.RainCloud>(cloud =>
        {
            cloud.cloudSprite = sceneObject.Require<RiggedModelRenderer>();
            cloud.rainDrop = drop;
            cloud.rainDrops = falling;
            cloud.rainDropSrpiteMesh = ParticleArt.Drop;
            cloud.snowflakeSrpiteMesh = flake;
            cloud.animator = sceneObject.Get<Animator>();
            cloud.aSource = voice;
            cloud.aClip = Sound.Clip("sfx_default_cloud_puff");
        });
    });

    /// <summary>Drifts across the whole scene, and rains for a while when it is tapped.</summary>
    public static InteractiveToy WanderingCloud { get; } = new("Wandering cloud", static sceneObject =>
    {
        Toy.Cloud(1).Build(sceneObject);
        var rain = ParticleEffect.Rain.Instantiate(sceneObject.Transform).Require<ParticleSystem>();
        // It is far off.
        rain.Size = (.3f, .45f);
        var voice = sceneObject.Add<SoundSource>();
        sceneObject.Add<Cloud2022>(cloud => (cloud.rainParticleSystem, cloud.audioVarriables) =
            (rain, new(voice, Sound.Clip("sfx_default_cloud_puff"))));
    });

    /// <summary>
    /// Flies by with somebody in it, puffs and loops. The scene says when: see <see cref="ScreenCrosser.transitionData"/>.
    /// </summary>
    public static InteractiveToy Plane { get; } = new("Plane", static sceneObject =>
    {
        var body = sceneObject.AddChild("Body", new(0, -2, 0));
        Toy.Plane().Build(body);
        body.Add<OffCameraHandler>();
        var pilot = Toy.Person(Characters.Ravi).Instantiate(body.Require("Seat").Transform);
        pilot.Require<Animator>().SetBool("IsSitting", true);
        sceneObject.Add<SphereCollider>().Radius = 3;
        var smoke = ParticleEffect.Smoke.Instantiate(sceneObject.Transform, new(0, 0, -4.2f)).Require<ParticleSystem>();
        smoke.Loops = false;
        smoke.PlaysOnStart = false;
        smoke.Rate = 0;
        smoke.Duration = 1;
        smoke.Bursts.AddRange([new(0, 2), new(.12f, 2), new(.26f, 2)]);
        SoundSource once = sceneObject.Add<SoundSource>();
        SoundSource engine = sceneObject.Add<SoundSource>(static it => it.Loops = true);
        engine.Clip = Sound.Clip("sfx_default_plane_engine_loop");
        sceneObject.Add<ScreenCrossingPlane>(plane =>
        {
            plane.smokePuffs = [smoke];
            plane.oneShotAudio = once;
            plane.engineLoopAudio = engine;
            plane.enginePuttSound = Sound.Clip("sfx_default_plane_engine_putt");
            plane.loopTheLoopSound = Sound.Clip("plane_engine_swoop");
        });
    });

    /// <summary>Flies by, squawks and bounces. The scene says when: see <see cref="ScreenCrosser.transitionData"/>.</summary>
    public static InteractiveToy Seagull { get; } = SeagullAs<ScreenCrossingSeagull>();

    /// <summary>One with habits of its own.</summary>
    public static InteractiveToy SeagullAs<T>() where T : ScreenCrossingSeagull, new() => new("Seagull", static sceneObject =>
    {
        Toy.Animal("seagull").Build(sceneObject);
        var animator = sceneObject.Require<Animator>();
        animator.Controller = gullMoves;
        animator.SetBool("isFlying", true);
        var drop = ParticleEffect.Splash.Instantiate(sceneObject.Transform).Require<ParticleSystem>();
        drop.StartColours = [Palette.Milk];
        drop.Speed = (.2f, .6f);
        var voice = sceneObject.Add<SoundSource>();
        sceneObject.Add<T>(gull =>
        {
            gull.animator = animator;
            gull.poopParticles = drop;
            gull.oneShotAudio = voice;
            gull.squawkSounds = [Sound.Clip("seagull_01"), Sound.Clip("seagull_02")];
        });
    });
}

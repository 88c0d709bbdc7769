using Mobbi;

namespace Toybox.Toys.Scenery;

/// <summary>What hangs and flies in skies and answers to touches, ready to be added to a scene.</summary>
public static class SkyLife
{
    static readonly AnimatorController gullMoves = AnimalMoves.Animal.Spelt("Bounce = Somersault");

    static readonly Model rays = Model.Of(static b => b.SunRays()), face = Model.Of(static b => b.SunFace()),
        flake = Model.Of(static b =>
        {
            b.Paint = Paint.Tinted.Shine(.2f);
            for (int i = 0; i < 3; i++)
                using (b.At(default, roll: i * 60)) b.Box(new(.9f, .2f, .2f), .09f);
        });

    /// <summary>Turns when it is clicked, but keeps its smile upright. The sky of an activity may switch it on and off.</summary>
    public static Living Sun { get; } = new("Sun_Group", static thing =>
    {
        var turning = thing.Child("Rays");
        turning.With<ModelRenderer>().Model = rays;
        var moves = turning.With<Animator>(static it => it.Controller = ThingMoves.Sun);
        var smiling = thing.Child("Face");
        smiling.With<ModelRenderer>().Model = face;
        smiling.With<StaysUpright>();
        thing.With<BallCollider>().Radius = 2.6f;
        var voice = thing.With<SoundSource>();
        thing.With<Interactive_Sun>(sun =>
        {
            sun.sunSprites = [turning.The<ModelRenderer>(), smiling.The<ModelRenderer>()];
            sun.animator = moves;
            sun.aSource = voice;
            sun.aClip = Sound.Clip("sun_spin");
        });
    });

    /// <summary>Rides along with the camera; its rays spin and it wobbles.</summary>
    public static Living RidingSun { get; } = new("Sun", static thing =>
    {
        Toy.Sun().Furnish(thing);
        var (handle, voice) = (thing.Handle(Joint.Rotor), thing.With<SoundSource>());
        thing.With<Sun2022>(sun => (sun.animator, sun.sunTransform, sun.audioVarriables) =
            (thing.Get<Animator>(), handle, new(voice, Sound.Clip("sun_spin"))));
    });

    /// <summary>Rides along with the camera and bounces.</summary>
    public static Living Moon { get; } = new("Moon", static thing =>
    {
        Toy.Moon().Furnish(thing);
        var voice = thing.With<SoundSource>();
        thing.With<SpriteMoon2022>(moon => (moon.animator, moon.audioVarriables) =
            (thing.Get<Animator>(), new(voice, Sound.Clip("moon_bounce"))));
    });

    /// <summary>Drifts about its place, and rains or snows when it is let go.</summary>
    public static Living RainCloud { get; } = new("Rain cloud", static thing =>
    {
        Toy.Cloud().Furnish(thing);
        var drop = thing.Child("Drop");
        drop.IsActive = false;
        drop.With<ModelRenderer>();
        drop.With<RainDrops>();
        var falling = thing.Child("Rain drops", new(0, .2f, .1f)).Transform;
        var voice = thing.With<SoundSource>();
        thing.With<Mobbi.RainCloud>(cloud =>
        {
            cloud.cloudSprite = thing.The<PuppetRenderer>();
            cloud.rainDrop = drop;
            cloud.rainDrops = falling;
            cloud.rainDropSrpiteMesh = Bits.Drop;
            cloud.snowflakeSrpiteMesh = flake;
            cloud.animator = thing.Get<Animator>();
            cloud.aSource = voice;
            cloud.aClip = Sound.Clip("sfx_default_cloud_puff");
        });
    });

    /// <summary>Drifts across the whole scene, and rains for a while when it is tapped.</summary>
    public static Living WanderingCloud { get; } = new("Wandering cloud", static thing =>
    {
        Toy.Cloud(1).Furnish(thing);
        var rain = Spray.Rain.Make(thing.Transform).The<ParticleSystem>();
        // It is far off.
        rain.Size = (.3f, .45f);
        var voice = thing.With<SoundSource>();
        thing.With<Cloud2022>(cloud => (cloud.rainParticleSystem, cloud.audioVarriables) =
            (rain, new(voice, Sound.Clip("sfx_default_cloud_puff"))));
    });

    /// <summary>
    /// Flies by with somebody in it, puffs and loops. The scene says when: see <see cref="ScreenCrosser.transitionData"/>.
    /// </summary>
    public static Living Plane { get; } = new("Plane", static thing =>
    {
        var body = thing.Child("Body", new(0, -2, 0));
        Toy.Plane().Furnish(body);
        body.With<OffCameraHandler>();
        var pilot = Toy.Person(Folk.Ravi).Make(body.The("Seat").Transform);
        pilot.The<Animator>().SetBool("IsSitting", true);
        thing.With<BallCollider>().Radius = 3;
        var smoke = Spray.Smoke.Make(thing.Transform, new(0, 0, -4.2f)).The<ParticleSystem>();
        smoke.PlaysOnStart = smoke.Loops = false;
        smoke.Rate = 0;
        smoke.Duration = 1;
        smoke.Bursts.AddRange([new(0, 2), new(.12f, 2), new(.26f, 2)]);
        SoundSource once = thing.With<SoundSource>(), engine = thing.With<SoundSource>(static it => it.Loops = true);
        engine.Clip = Sound.Clip("sfx_default_plane_engine_loop");
        thing.With<ScreenCrossingPlane>(plane =>
        {
            plane.smokePuffs = [smoke];
            plane.oneShotAudio = once;
            plane.engineLoopAudio = engine;
            plane.enginePuttSound = Sound.Clip("sfx_default_plane_engine_putt");
            plane.loopTheLoopSound = Sound.Clip("plane_engine_swoop");
        });
    });

    /// <summary>Flies by, squawks and bounces. The scene says when: see <see cref="ScreenCrosser.transitionData"/>.</summary>
    public static Living Seagull { get; } = SeagullAs<ScreenCrossingSeagull>();

    /// <summary>One with habits of its own.</summary>
    public static Living SeagullAs<T>() where T : ScreenCrossingSeagull, new() => new("Seagull", static thing =>
    {
        Toy.Animal("seagull").Furnish(thing);
        var animator = thing.The<Animator>();
        animator.Controller = gullMoves;
        animator.SetBool("isFlying", true);
        var drop = Spray.Splash.Make(thing.Transform).The<ParticleSystem>();
        drop.StartColours = [Palette.Milk];
        drop.Speed = (.2f, .6f);
        var voice = thing.With<SoundSource>();
        thing.With<T>(gull =>
        {
            gull.animator = animator;
            gull.poopParticles = drop;
            gull.oneShotAudio = voice;
            gull.squawkSounds = [Sound.Clip("seagull_01"), Sound.Clip("seagull_02")];
        });
    });
}

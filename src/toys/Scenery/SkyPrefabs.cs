using Mobbi;

namespace Toybox.Toys.Scenery;

/// <summary>Prefabs of interactive objects that hang or fly in the sky.</summary>
public static class SkyPrefabs
{
    static readonly AnimatorController gullMoves = AnimalControllers.Animal.WithAliases("Bounce = Somersault");

    static readonly Model rays = Model.Create(static mesh => mesh.AddSunRays());
    static readonly Model face = Model.Create(static mesh => mesh.AddSunFace());
    static readonly Model flake = Model.Create(static mesh =>
        {
            mesh.Paint = Paint.Tinted.WithGloss(.2f);
            for (int i = 0; i < 3; i++)
                using (mesh.PushTransform(default, roll: i * 60)) mesh.AddBox(new(.9f, .2f, .2f), edgeRadius: .09f);
        });

    /// <summary>
    /// Prefab of a sun whose rays spin when it is tapped, while its face stays upright. Activities with a changing sky can show and hide
    /// it.
    /// </summary>
    public static InteractiveToy Sun { get; } = new("Sun_Group", static sceneObject =>
    {
        var spinningRays = sceneObject.AddChild("Rays");
        spinningRays.Add<ModelRenderer>().Model = rays;
        var animator = spinningRays.Add<Animator>(static animator => animator.Controller = ObjectControllers.Sun);
        var uprightFace = sceneObject.AddChild("Face");
        uprightFace.Add<ModelRenderer>().Model = face;
        uprightFace.Add<StaysUpright>();
        sceneObject.Add<SphereCollider>().Radius = 2.6f;
        var soundSource = sceneObject.Add<SoundSource>();
        sceneObject.Add<Interactive_Sun>(sun =>
        {
            sun.sunSprites = [spinningRays.Require<ModelRenderer>(), uprightFace.Require<ModelRenderer>()];
            sun.animator = animator;
            sun.aSource = soundSource;
            sun.aClip = Sound.GetClip("sun_spin");
        });
    });

    /// <summary>Prefab of a sun that moves with the camera. When tapped, it wobbles and its rays spin.</summary>
    public static InteractiveToy RidingSun { get; } = new("Sun", static sceneObject =>
    {
        Toy.Sun().Build(sceneObject);
        var raysTransform = sceneObject.GetOrAddJointHandle(Joint.Rotor);
        var soundSource = sceneObject.Add<SoundSource>();
        sceneObject.Add<Sun2022>(sun =>
        {
            sun.animator = sceneObject.Get<Animator>();
            sun.sunTransform = raysTransform;
            sun.audioVarriables = new(soundSource, Sound.GetClip("sun_spin"));
        });
    });

    /// <summary>Prefab of a moon that moves with the camera, and bounces when it is tapped.</summary>
    public static InteractiveToy Moon { get; } = new("Moon", static sceneObject =>
    {
        Toy.Moon().Build(sceneObject);
        var soundSource = sceneObject.Add<SoundSource>();
        sceneObject.Add<SpriteMoon2022>(moon =>
        {
            moon.animator = sceneObject.Get<Animator>();
            moon.audioVarriables = new(soundSource, Sound.GetClip("moon_bounce"));
        });
    });

    /// <summary>Prefab of a cloud that drifts around its initial position. When pressed and released, it rains or snows.</summary>
    public static InteractiveToy RainCloud { get; } = new("Rain cloud", static sceneObject =>
    {
        Toy.Cloud().Build(sceneObject);
        var drop = sceneObject.AddChild("Drop");
        drop.IsActive = false;
        drop.Add<ModelRenderer>();
        drop.Add<RainDrops>();
        var dropParent = sceneObject.AddChild("Rain drops", new(0, .2f, .1f)).Transform;
        var soundSource = sceneObject.Add<SoundSource>();
        sceneObject.Add<Mobbi.RainCloud>(cloud =>
        {
            cloud.cloudSprite = sceneObject.Require<RiggedModelRenderer>();
            cloud.rainDrop = drop;
            cloud.rainDrops = dropParent;
            cloud.rainDropSrpiteMesh = ParticleArt.Drop;
            cloud.snowflakeSrpiteMesh = flake;
            cloud.animator = sceneObject.Get<Animator>();
            cloud.aSource = soundSource;
            cloud.aClip = Sound.GetClip("sfx_default_cloud_puff");
        });
    });

    /// <summary>Prefab of a cloud that drifts across the whole scene, and rains for a while when it is tapped.</summary>
    public static InteractiveToy WanderingCloud { get; } = new("Wandering cloud", static sceneObject =>
    {
        Toy.Cloud(kind: 1).Build(sceneObject);
        var rain = ParticleEffect.Rain.Instantiate(sceneObject.Transform).Require<ParticleSystem>();
        // The raindrops are large enough to be visible on a distant cloud.
        rain.Size = (.3f, .45f);
        var soundSource = sceneObject.Add<SoundSource>();
        sceneObject.Add<Cloud2022>(cloud =>
        {
            cloud.rainParticleSystem = rain;
            cloud.audioVarriables = new(soundSource, Sound.GetClip("sfx_default_cloud_puff"));
        });
    });

    /// <summary>
    /// Prefab of a plane with a pilot that crosses the screen, puffs smoke and flies loops. The scene starts each flight. See <see
    /// cref="ScreenCrosser.transitionData"/>.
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
        SoundSource oneShotSource = sceneObject.Add<SoundSource>();
        SoundSource engineSource = sceneObject.Add<SoundSource>(static source => source.Loops = true);
        engineSource.Clip = Sound.GetClip("sfx_default_plane_engine_loop");
        sceneObject.Add<ScreenCrossingPlane>(plane =>
        {
            plane.smokePuffs = [smoke];
            plane.oneShotAudio = oneShotSource;
            plane.engineLoopAudio = engineSource;
            plane.enginePuttSound = Sound.GetClip("sfx_default_plane_engine_putt");
            plane.loopTheLoopSound = Sound.GetClip("plane_engine_swoop");
        });
    });

    /// <summary>
    /// Prefab of a seagull that crosses the screen, squawks and bounces. The scene starts each flight. See <see
    /// cref="ScreenCrosser.transitionData"/>.
    /// </summary>
    public static InteractiveToy Seagull { get; } = CreateSeagull<ScreenCrossingSeagull>();

    /// <summary>Creates the prefab of a seagull like <see cref="Seagull"/>, but with a derived component.</summary>
    /// <typeparam name="T">Component of the seagull.</typeparam>
    public static InteractiveToy CreateSeagull<T>() where T : ScreenCrossingSeagull, new() => new("Seagull", static sceneObject =>
    {
        Toy.Animal("seagull").Build(sceneObject);
        var animator = sceneObject.Require<Animator>();
        animator.Controller = gullMoves;
        animator.SetBool("isFlying", true);
        var droppings = ParticleEffect.Splash.Instantiate(sceneObject.Transform).Require<ParticleSystem>();
        droppings.StartColourChoices = [Palette.Milk];
        droppings.Speed = (.2f, .6f);
        var soundSource = sceneObject.Add<SoundSource>();
        sceneObject.Add<T>(gull =>
        {
            gull.animator = animator;
            gull.poopParticles = droppings;
            gull.oneShotAudio = soundSource;
            gull.squawkSounds = [Sound.GetClip("seagull_01"), Sound.GetClip("seagull_02")];
        });
    });
}

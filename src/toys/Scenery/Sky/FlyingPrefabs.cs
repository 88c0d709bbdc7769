using Mobbi;

namespace Toybox.Toys.Scenery;

/// <summary>Prefabs of a plane and a seagull that fly across the screen.</summary>
public static class FlyingPrefabs
{
    static readonly AnimatorController gullMoves = AnimalControllers.Animal.WithAliases("Bounce = Somersault");

    /// <summary>
    /// Prefab of a plane with a pilot that flies across the screen from time to time. When tapped, it puffs smoke or flies a loop. It only
    /// appears in the sub-scene of its <see cref="ScreenCrosser.transitionData"/>, which must be set.
    /// </summary>
    public static InteractiveToy Plane { get; } = new("Plane", static sceneObject =>
    {
        AddBodyWithPilot(sceneObject);
        sceneObject.Add<SphereCollider>().Radius = 3;
        var smoke = AddSmokePuffs(sceneObject.Transform);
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
    /// Prefab of a seagull that flies across the screen from time to time. When tapped, it squawks, and bounces or leaves droppings. It
    /// only appears in the sub-scene of its <see cref="ScreenCrosser.transitionData"/>, which must be set.
    /// </summary>
    public static InteractiveToy Seagull { get; } = CreateSeagull<ScreenCrossingSeagull>();

    /// <summary>Creates a variant of the <see cref="Seagull"/> prefab with a derived component.</summary>
    /// <typeparam name="T">Type of the seagull's component.</typeparam>
    public static InteractiveToy CreateSeagull<T>() where T : ScreenCrossingSeagull, new() => new("Seagull", static sceneObject =>
    {
        Toy.Animal("seagull").Build(sceneObject);
        var animator = sceneObject.Require<Animator>();
        animator.Controller = gullMoves;
        animator.SetBool("isFlying", true);
        var droppings = AddDroppings(sceneObject.Transform);
        var soundSource = sceneObject.Add<SoundSource>();
        sceneObject.Add<T>(gull =>
        {
            gull.animator = animator;
            gull.poopParticles = droppings;
            gull.oneShotAudio = soundSource;
            gull.squawkSounds = [Sound.GetClip("seagull_01"), Sound.GetClip("seagull_02")];
        });
    });

    static void AddBodyWithPilot(SceneObject plane)
    {
        var body = plane.AddChild("Body", new(0, -2, 0));
        Toy.Plane().Build(body);
        body.Add<OffCameraHandler>();
        var pilot = Toy.Person(Characters.Ravi).Instantiate(body.Require("Seat").Transform);
        pilot.Require<Animator>().SetBool("IsSitting", true);
        // The plane is too high to cast a shadow. Otherwise, a part of it would appear on the distant hills.
        foreach (var renderer in plane.GetAllInChildren<Renderer>(includeInactive: true))
            if (renderer.Role == RenderRole.Toy) renderer.Role = RenderRole.Backdrop;
    }

    /// <summary>Adds a particle effect behind the plane: three successive puffs of smoke.</summary>
    static ParticleSystem AddSmokePuffs(Transform plane)
    {
        var smoke = ParticleEffect.Smoke.Instantiate(plane, new(0, 0, -4.2f)).Require<ParticleSystem>();
        smoke.Loops = false;
        smoke.PlaysOnStart = false;
        smoke.Rate = 0;
        smoke.Duration = 1;
        smoke.Bursts.AddRange([new(0, 2), new(.12f, 2), new(.26f, 2)]);
        return smoke;
    }

    static ParticleSystem AddDroppings(Transform gull)
    {
        var droppings = ParticleEffect.Splash.Instantiate(gull).Require<ParticleSystem>();
        droppings.StartColourChoices = [Palette.Milk];
        droppings.Speed = (.2f, .6f);
        return droppings;
    }
}

using Mobbi.AttachPoints;
using Toybox.Toys.Effects;

namespace Mobbi.FireRescue;

/// <summary>Builder for the rescue helicopter with its rotor, pilot's seat and water hose.</summary>
sealed class HelicopterBuilder
{
    /// <summary>
    /// Z position of the helicopter. It is behind the mission sites, so that the helicopter faces the camera during a mission.
    /// </summary>
    public const float Depth = 1.5f;

    const float PadHeight = .08f;

    readonly Scene scene;

    public HelicopterBuilder(Scene scene, HelicopterHighSceneController game, Transform stage)
    {
        this.scene = scene;
        var body = scene.Add("Helicopter", new(0, PadHeight, Depth), new(0, 90, 0));
        body.Layer = MissionSite.NoWaterCollisionLayer;
        body.Add<MobbiTouchInput>();
        // The colliders do not cover the pilot and the rotor, which the player can touch on the ground.
        body.AddTouchArea(new(1.3f, .9f, 2.5f), new(0, .75f, .1f));
        body.AddTouchArea(new(.7f, .8f, 1.9f), new(0, 2, -1.9f));
        var visual = AddVisual(body);
        AddController(body, visual, game, stage);
        AddRotor(visual);
        Water = AddWater(visual, stage);
        AddSplashes();
    }

    public HelicopterHighWaterController Water { get; }

    static SceneObject AddVisual(SceneObject body)
    {
        var visual = body.AddChild("Look");
        visual.Transform.Sizing = Sizing.Toy;
        visual.Add<Animator>(static animator => animator.Controller = HelicopterAnimators.Helicopter);
        foreach (var model in (Model[])[HelicopterModels.Body, HelicopterModels.FinsAndSkids])
            visual.AddChild("Part").Add<ModelRenderer>(renderer => renderer.Model = model);
        return visual;
    }

    static void AddRotor(SceneObject visual)
    {
        var rotor = visual.AddChild("Rotor", HelicopterModels.RotorPosition, new(-90, 0, 0));
        rotor.Layer = MissionSite.NoWaterCollisionLayer;
        var blades = rotor.AddChild("Blades");
        blades.Add<ModelRenderer>(static renderer => renderer.Model = HelicopterModels.Rotor);
        rotor.AddTouchArea(new(7.4f, 3, 1.9f), new(0, 0, .1f));
        rotor.Add<MobbiTouchInput>();
        var propeller = rotor.Add<HelicopterPropellor>();
        propeller.propeller = blades.Transform;
        propeller.tailRotor = visual.AddChild("Tail rotor", HelicopterModels.TailRotorPosition).Transform;
        propeller.tailRotor.Add<ModelRenderer>(static renderer => renderer.Model = HelicopterModels.TailRotor);
    }

    void AddController(SceneObject body, SceneObject visual, HelicopterHighSceneController game, Transform stage)
    {
        var helicopter = body.Add<HelicopterController>();
        helicopter.animator = visual.Require<Animator>();
        helicopter.seat = visual.AddChild("Seat", new(0, HelicopterModels.SeatHeight, .1f), new(-8, 0, 0)).Add<AttachPoint>();
        helicopter.seat.shouldTriggerSit = true;
        helicopter.seat.snapDistance = .16f;
        helicopter.tapTarget = scene.Add("Tap target").Transform;
        helicopter.backgroundParallaxPlane = scene.Add("Depth of taps", new(0, 0, Depth)).Transform;
        helicopter.helicopterLandingPad = stage.Object.AddChild("Landing pad", new(0, PadHeight, Depth)).Transform;
        helicopter.fullFlyingCollider = body.AddTouchArea(new(2.2f, 3, 4.4f), new(0, 1.5f, -.5f));
        helicopter.takeOffHopCurve = new((0, 0), (.08f, 0), (.42f, 1), (.82f, 0), (.9f, .06f), (1, 0));
        helicopter.takeOffCurve = new((0, 0), (.25f, -.05f), (.6f, .5f), (1, 0));
        helicopter.rainbow = visual.AddChild("Rainbow", new(0, 3.5f, -5.5f), new(0, -90, 0)).Add<RainbowTrail>();
        foreach (var pilot in game.pilots) pilot.attachPoints = [helicopter.seat, pilot.stationAttachPoint];
    }

    HelicopterHighWaterController AddWater(SceneObject helicopter, Transform stage)
    {
        const int JetCount = 5;
        const int DropletCount = 15;
        var (hose, extinguisher, nozzle) = AddExtinguisher(helicopter);
        var water = hose.Add<HelicopterHighWaterController>();
        water.extinguisherObject = extinguisher;
        water.waterStartTransform = nozzle.Transform;
        water.waterGround = stage;
        water.waterTarget = scene.Add("Water target", new(1, 0, -2)).Transform;
        water.waterDropletSpawnCurve = new((0, 1), (.7f, .8f), (1, 0));
        water.waterStreamRenderers = [.. Enumerable.Range(1, JetCount).Select(AddJet)];
        water.waterDroplets = [.. Enumerable.Range(1, DropletCount).Select(AddDroplet)];
        nozzle.Add<HelicopterNozzle>(component =>
        {
            component.waterTarget = water.waterTarget;
            component.waterStreamRenderers = water.waterStreamRenderers;
        });
        return water;
    }

    static (SceneObject Hose, SceneObject Extinguisher, SceneObject Nozzle) AddExtinguisher(SceneObject helicopter)
    {
        // This yaw compensates for the yaw of the helicopter during a mission, so that the hose points forward.
        var mount = helicopter.AddChild("Mount", HelicopterModels.TankPosition, new(0, -72.5f, 0));
        var hose = mount.AddChild("Hose", angles: new(0, 90, 0));
        var extinguisher = hose.AddChild("Extinguisher");
        extinguisher.AddChild("Tank").Add<ModelRenderer>(static renderer => renderer.Model = HelicopterModels.Tank);
        var nozzle = extinguisher.AddChild("Nozzle", new(0, -.15f, 1));
        nozzle.Add<ModelRenderer>(static renderer => renderer.Model = HelicopterModels.Nozzle);
        extinguisher.IsActive = false;
        return (hose, extinguisher, nozzle);
    }

    void AddSplashes()
    {
        var splashes = scene.Add<HelicopterSplashController>(name: "Splashes");
        splashes.Transform.Sizing = Sizing.Toy;
        splashes.splashPrefab = SplashPrefabs.CreateSplashCrown(splashes.Transform);
    }

    HelicopterWaterStream AddJet(int number)
    {
        var jet = scene.Add($"Jet {number}");
        jet.IsActive = false;
        var line = jet.Add<LineRenderer>();
        line.Width = .42f;
        line.EndWidth = .75f;
        line.Colour = new(.62f, .88f, 1, Alpha: .92f);
        line.IsTube = true;
        var stream = jet.Add<HelicopterWaterStream>();
        stream.gravity = 14;
        stream.maxLifeTime = 1;
        stream.splashParticleEmission = 130;
        stream.waterCollisionMask = ~(1u << MissionSite.NoWaterCollisionLayer);
        stream.randomWaterCurves = [new((0, .8f), (1, 1)), new((0, .7f), (.5f, 1.1f), (1, 1)), new((0, .9f), (.4f, .8f), (1, 1.15f))];
        stream.hitParticleSystems = [AddSpray(jet.Transform)];
        return stream;
    }

    ParticleSystem AddSpray(Transform parent)
    {
        var drops = scene.Add(ParticleEffect.Splash, parent: parent).Require<ParticleSystem>();
        drops.Bursts.Clear();
        // The particles are emitted in all directions, because the splash is rotated to match the surface that the water hits.
        drops.Shape = EmissionShape.Sphere(.15f);
        drops.Speed = (3, 7);
        drops.Size = (.4f, .85f);
        drops.Gravity = 18;
        drops.Lifetime = (.35f, .6f);
        return drops;
    }

    WaterDroplet AddDroplet(int number)
    {
        var sceneObject = scene.Add($"Drop {number}", new(0, -20, 0));
        sceneObject.Layer = MissionSite.NoWaterCollisionLayer;
        sceneObject.Add<PhysicsBody>(static body =>
        {
            body.UsesGravity = false;
            body.IsDynamic = false;
        });
        sceneObject.Add<SphereCollider>(static collider =>
        {
            collider.Radius = .12f;
            collider.IsTrigger = true;
        });
        var droplet = sceneObject.Add<WaterDroplet>();
        droplet.waterDroplet = AddDropModel(sceneObject);
        droplet.hitParticleTransforms = AddSpray(sceneObject.Transform);
        return droplet;
    }

    static Transform AddDropModel(SceneObject droplet)
    {
        var drop = droplet.AddChild("Look").Transform;
        drop.Add<ModelRenderer>(static renderer =>
        {
            renderer.Model = ParticleArt.Drop;
            renderer.Colour = new(0xA8E0FF);
        });
        drop.LocalScale = new(.5f);
        return drop;
    }
}

namespace Mobbi.FireRescue;

/// <summary>Builder for the helicopter's water hose, including its extinguisher, water streams, droplets and splashes.</summary>
sealed class WaterHoseBuilder(Scene scene)
{
    /// <summary>Adds the water hose to a helicopter.</summary>
    /// <param name="stage">Ground that the water lands on.</param>
    public HelicopterHighWaterController AddTo(SceneObject helicopter, Transform stage)
    {
        var water = AddWater(helicopter, stage);
        AddSplashes();
        return water;
    }

    HelicopterHighWaterController AddWater(SceneObject helicopter, Transform stage)
    {
        const int StreamCount = 5;
        const int DropletCount = 15;
        var (hose, extinguisher, nozzle) = AddExtinguisher(helicopter);
        var water = hose.Add<HelicopterHighWaterController>();
        water.extinguisherObject = extinguisher;
        water.waterStartTransform = nozzle.Transform;
        water.waterGround = stage;
        water.waterTarget = scene.Add("Water target", new(1, 0, -2)).Transform;
        water.waterDropletSpawnCurve = new((0, 1), (.7f, .8f), (1, 0));
        water.waterStreamRenderers = [.. Enumerable.Range(1, StreamCount).Select(AddStream)];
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

    HelicopterWaterStream AddStream(int number)
    {
        var streamObject = scene.Add($"Jet {number}");
        streamObject.IsActive = false;
        var line = streamObject.Add<LineRenderer>();
        line.Width = .42f;
        line.EndWidth = .75f;
        line.Colour = new(.62f, .88f, 1, Alpha: .92f);
        line.IsTube = true;
        var stream = streamObject.Add<HelicopterWaterStream>();
        stream.gravity = 14;
        stream.maxLifeTime = 1;
        stream.splashParticleEmission = 130;
        stream.waterCollisionMask = ~(1u << MissionSite.NoWaterCollisionLayer);
        stream.randomWaterCurves = [new((0, .8f), (1, 1)), new((0, .7f), (.5f, 1.1f), (1, 1)), new((0, .9f), (.4f, .8f), (1, 1.15f))];
        stream.hitParticleSystems = [AddSpray(streamObject.Transform)];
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
        sceneObject.Add<PhysicsBody>(static body => body.IsDynamic = false);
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

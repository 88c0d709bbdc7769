using Toybox.Toys.Household;

namespace Mobbi.MarketFair;

/// <summary>Builds the tools that make the vegetables grow: a rain cloud, the sun and a watering can.</summary>
sealed class GardenToolPrefabs(MarketFairSubScene scene, LEGCSceneController controller, GardenLayout layout)
{
    /// <summary>Z coordinate of the watering can, in units.</summary>
    const float CanZ = -1.8f;

    /// <summary>Adds the tools to the garden.</summary>
    public void Build()
    {
        AddCloud();
        AddSun();
        AddWateringCan();
    }

    void AddCloud()
    {
        var cloud = scene.AddToyRoot("Rain cloud", new(0, 5.05f, layout.BedsZ));
        cloud.AddRenderer(RainCloud.Model);
        cloud.Add<Animator>(static animator => animator.Controller = RainCloud.Controller);
        cloud.AddTouchArea(new Vector3(5.4f, 2.6f, 1.6f), new(0, .2f, 0));
        controller.rainBrick = cloud.Add<LEGCRain>(rain =>
        {
            rain.smallRain = AddRain(cloud, new(3.4f, 1), rate: 60);
            // The rain is as wide as the enlarged cloud.
            rain.bigRain = AddRain(cloud, new(5.8f, .8f), rate: 190);
            rain.bigRain.Loops = false;
            rain.bigRain.Duration = 2.4f;
            rain.draggingPlane = new(0, 0, layout.BedsZ);
            rain.groundLevel = 4.4f;
        });
    }

    ParticleSystem AddRain(SceneObject cloud, Vector2 size, float rate) =>
        scene.Add(RainCloud.CreateRain(size, rate), new(0, -.8f, 0), parent: cloud.Transform).Require<ParticleSystem>();

    void AddSun()
    {
        var sun = scene.Add(Toy.Sun(), new(4.35f, 5.15f, 3), scale: 1.45f);
        controller.sunBrick = sun.Add<LEGCSun>(component => component.sunBeam = scene.AddEffect("Sunbeam",
            [.. layout.BedXs.Select(x => scene.Add(GardenToys.Sunlight, new(x, 2.6f, layout.BedsZ)).Require<ParticleSystem>())]));
    }

    void AddWateringCan()
    {
        var toy = scene.Add(Toy.WateringCan(Palette.Lagoon), new(-1.65f, 0, CanZ), yaw: 8, scale: 1.5f);
        var can = toy.AddWateringCan<WateringCan>();
        controller.waterBrick = can;
        can.pickUpSound = SFX.mf_mobbi_wateringcan_pickup;
        can.wateringSound = SFX.mf_mobbi_wateringcan_loop;
        can.promptSound = SFX.default_prompt;
        can.useDragOffset = false;
        can.depthOffset = layout.BedsZ - CanZ;
        can.depthOffsetRange = new(-6, 6);
        can.stepDuration = .9f;
        can.finishAutoWetIn = .6f;
        float[] wateredXs = [5.5f, 4.9f, 2.1f, -1.1f];
        can.autoWaterPath = [.. wateredXs.Select(x => scene.AddMarker("Watering waypoint", new(x, 4.2f, layout.BedsZ), yaw: 0))];
        foreach (var point in can.autoWaterPath) point.LocalRotation = Angle.Euler(0, 0, 62);
        can.waterStream.waterCollisionMask = 1u << RaisedBed.Layer;
        can.waterStream.maxLifeTime = 1.6f;
        can.waterStream.flowSpeed = .45f;
    }
}

using Mobbi.Props;
using Toybox.Toys.Effects;

namespace Mobbi.TrainSetGo;

/// <summary>Extension methods that add the train wash's water gun and the surfaces that its water splashes on.</summary>
static class WaterGunSetup
{
    // Z coordinate at which the water gun is dragged, far enough from the train for a visible jet of water.
    const float GunZ = Railway.RailsZ - 5.5f;

    /// <summary>Adds the water gun on its stand, pointing away from its hydrant.</summary>
    public static WaterGun_TWSH AddWaterGun(this StationGround ground, Vector3 position, Vector3 hydrant)
    {
        float hoseSide = position.X < hydrant.X ? -1 : 1;
        var gun = ground.AddTool<WaterGun_TWSH>("Water gun", ground.AddStand(position, Palette.Ocean).Add(y: .46f),
            new(-18, 100 * hoseSide, 0), HoldPosition.LeftHand, depth: GunZ);
        gun.groundLevel = .8f;
        gun.Object.AddTouchArea(1.15f, new(0, .1f, .2f));
        var body = gun.body.Object.WithModel(ToolShapes.WaterGun);
        gun.waterStartPosition = body.AddChild("Nozzle", ToolShapes.GunNozzlePosition).Transform;
        gun.waterStream = ground.Object.AddChild("Jet").AddWaterJet(width: .3f, stream =>
        {
            stream.flowSpeed = 4.6f;
            stream.gravity = 17;
            stream.maxLifeTime = 1.8f;
            stream.waterCollisionMask = 1 << WaterGun_TWSH.Wet;
        });
        gun.targets = [.. Enumerable.Range(0, 3).Select(_ => ground.AddWaterTarget("Splash target", default, Vector3.One))];
        AddGunHose(ground, body, hydrant, hoseSide);
        return gun;
    }

    static void AddGunHose(StationGround ground, SceneObject body, Vector3 hydrant, float hoseSide)
    {
        var outlet = AddHydrant(ground, hydrant, hoseSide);
        body.AddChild("Hose", ToolShapes.GunHosePosition, new(-15, 0, 0)).AddHose<Hose_TWSH>(outlet, Palette.Lagoon, hose =>
        {
            hose.width = .18f;
            hose.hoseElasticity = .22f;
        });
    }

    /// <summary>Adds a hydrant for the water gun. Returns the outlet, where the hose starts.</summary>
    /// <param name="hoseSide">Side of the outlet: -1 for left, 1 for right.</param>
    static Transform AddHydrant(StationGround ground, Vector3 position, float hoseSide)
    {
        ground.Add(Toy.Hydrant(), position).AddTapResponse(sound: "sfx_rem_spring");
        return ground.AddPoint("Hose outlet", position + new Vector3(.5f * hoseSide, .72f, 0), 90 * hoseSide);
    }

    /// <summary>Adds the ground collider that catches water that misses the train.</summary>
    public static Transform AddWaterGround(this StationGround ground) =>
        ground.AddWaterTarget("Wet ground", new(0, -.5f, 4), new(40, 1, 24)).Transform;

    static BoxCollider AddWaterTarget(this StationGround ground, string name, Vector3 position, Vector3 size)
    {
        var wet = ground.Object.AddChild(name, position).WithBoxCollider(size, isTrigger: true);
        wet.Layer = WaterGun_TWSH.Wet;
        return wet.Require<BoxCollider>();
    }
}

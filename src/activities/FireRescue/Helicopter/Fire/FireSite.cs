namespace Mobbi.FireRescue;

/// <summary>Hay rolls that burn in a field, with their farmer, a child and a sheep who would like that to end.</summary>
sealed class FireSite : Site
{
    public FireSite(Scene scene) : base(scene, "Fire")
    {
        foreach (var (x, z, yaw) in ((float, float, float)[])[(-.95f, -1.9f, 8), (.75f, -1.7f, -12)])
            Scenery(Toy.HayRoll(), new(x, 0, z), "sfx_leaves_rustle", yaw, 1.5f).Layer = DryLayer;

        var fire = Mark("Fire", new(-.1f, 1.2f, -2));
        var shape = fire.With<CapsuleCollider>();
        shape.Radius = 1.15f;
        shape.Height = 3;
        shape.Centre = new(0, .4f, 0);
        shape.IsTrigger = true;
        fire.With<MobbiTouchInput>();
        var flames = fire.Child("Flames");
        var flame = Add(new Flame { Reach = 4 }, default, scale: 2.1f, on: flames.Transform);

        var target = fire.With<HelicopterFireController>();
        target.fireBase = flames.Transform;
        target.fireRenderer = flame.GetBelow<ModelRenderer>(inactive: true)!;
        target.fireCollider = shape;
        target.fireSmoke = Spraying(Spray.Smoke, new(0, 1.6f, .3f), fire.Transform, 1.8f);
        target.fireSmoke.StartColours = [new Colour(0x8C8890), new Colour(0x6E6A74)];
        target.fireTimeoutSmoke = Signal(new(-.1f, 2.6f, -1.6f), new(0x6E6A74));
        Mission.missionTargets = [target];
        Mission.waterTargets = [fire.Transform];

        var floor = Floor(new(2.9f, 0, -2), 2.6f, 2.4f);
        target.tottles =
        [
            Person<HelicopterArmUpTottle>(Folk.Farmer, new(2.6f, 0, -1.7f), 250, floor),
            Person<HelicopterSceneTottle>(Folk.Mei, new(3.6f, 0, -2.6f), 240, floor),
            Person<HelicopterSceneTottle>(Folk.Grandmother, new(-3.4f, 0, -2.3f), 120, Floor(new(-3.4f, 0, -2.3f), 1.4f, 1.6f)),
        ];
        Scenery(Toy.Animal("sheep"), new(-2.7f, 0, -.2f), "vo_sheep", 140, .9f);
        Scenery(Toy.Bucket(), new(1.9f, 0, -2.9f), "sfx_metal_knock", 20, 1.1f);
    }
}

namespace Mobbi.FireRescue;

/// <summary>Mission site with burning hay rolls in a field.</summary>
sealed class FireSite : MissionSite
{
    public FireSite(Scene scene) : base(scene, "Fire")
    {
        foreach (var (x, z, yaw) in ((float, float, float)[])[(-3, -1.9f, 8), (-1.1f, -1.7f, -12)])
            AddScenery(Toy.HayRoll(), new(x, 0, z), "sfx_leaves_rustle", yaw, scale: 1.7f).Layer = DryLayer;

        var target = AddFire();
        Mission.missionTargets = [target];
        Mission.waterTargets = [target.Transform];

        var floor = AddFloorBounds(new(2.6f, 0, -2), 4, 2.4f);
        target.tottles =
        [
            AddFigure<HelicopterArmUpTottle>(Characters.Farmer, new(.9f, 0, -1.6f), 205, floor, FeelingClips.Encouraging,
                Face.ScaredNervous),
            AddFigure<HelicopterSceneTottle>(Characters.Mei, new(2.3f, 0, -2.6f), 200, floor, FigureClips.Freaking, Face.Surprised),
            AddFigure<HelicopterSceneTottle>(Characters.Grandmother, new(3.8f, 0, -1.6f), 215, floor, FeelingClips.Scolding, Face.Grumpy),
        ];
        AddScenery(Toy.Animal("sheep"), new(-4.7f, 0, -2.9f), "vo_sheep", yaw: 130, scale: 1.2f);
        AddScenery(Toy.Bucket(), new(.3f, 0, -2.9f), "sfx_metal_knock", yaw: 20, scale: 1.2f);
    }

    HelicopterFireController AddFire()
    {
        var fire = AddMarker("Fire", new(-2.05f, 1.3f, -2));
        var collider = fire.Add<CapsuleCollider>();
        collider.Radius = 1.15f;
        collider.Height = 3;
        collider.Centre = new(0, .4f, 0);
        collider.IsTrigger = true;
        fire.Add<MobbiTouchInput>();
        var flames = fire.AddChild("Flames");
        var flame = Add(new Flame { Range = 4 }, default, scale: 2.5f, on: flames.Transform);

        var target = fire.Add<HelicopterFireController>();
        target.fireBase = flames.Transform;
        target.fireRenderer = flame.RequireInChildren<ModelRenderer>(inactive: true);
        target.fireCollider = collider;
        target.fireSmoke = AddSpray(ParticleEffect.Smoke, new(0, 1.6f, .3f), fire.Transform, scale: 1.8f);
        target.fireSmoke.StartColours = [new Colour(0x8C8890), new Colour(0x6E6A74)];
        target.fireTimeoutSmoke = AddAttentionSmoke(new(-2.05f, 2.8f, -1.6f), new(0x6E6A74));
        return target;
    }
}

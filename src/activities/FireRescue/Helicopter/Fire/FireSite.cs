namespace Mobbi.FireRescue;

/// <summary>Site of a helicopter mission with burning hay rolls in a field.</summary>
sealed class FireSite : MissionSite
{
    public FireSite(Scene scene) : base(scene, "Fire")
    {
        AddHayRoll(new(-3, 0, -1.9f), yaw: 8);
        AddHayRoll(new(-1.1f, 0, -1.7f), yaw: -12);
        var fire = AddFire();
        Mission.missionTargets = [fire];
        Mission.waterTargets = [fire.Transform];
        AddFigures(fire);
        AddScenery(Toy.Animal("sheep"), new(-4.7f, 0, -2.9f), sound: "vo_sheep", yaw: 130, scale: 1.2f);
        AddScenery(Toy.Bucket(), new(.3f, 0, -2.9f), sound: "sfx_metal_knock", yaw: 20, scale: 1.2f);
    }

    void AddHayRoll(Vector3 position, float yaw)
    {
        var roll = AddScenery(Toy.HayRoll(), position, sound: "sfx_leaves_rustle", yaw, scale: 1.7f);
        roll.Layer = NoWaterCollisionLayer;
        Obstacles.Add(roll.Require<Renderer>());
    }

    void AddFigures(HelicopterFireController fire)
    {
        var floor = AddFloorBounds(new(2.6f, 0, -2), width: 4, depth: 2.4f);
        var farmer = AddFigure<HelicopterArmUpTottle>(
            Characters.Farmer, new(.9f, 0, -1.6f), yaw: 205, floor, FeelingClips.Encouraging, Face.ScaredNervous);
        var child = AddFigure<HelicopterSceneTottle>(
            Characters.Mei, new(2.3f, 0, -2.6f), yaw: 200, floor, ReactionClips.Freaking, Face.Surprised);
        var grandmother = AddFigure<HelicopterSceneTottle>(
            Characters.Grandmother, new(3.8f, 0, -1.6f), yaw: 215, floor, RefusalClips.Scolding, Face.Grumpy);
        fire.tottles = [farmer, child, grandmother];
    }

    HelicopterFireController AddFire()
    {
        var marker = AddMarker("Fire", new(-2.05f, 1.3f, -2));
        var collider = marker.Add<CapsuleCollider>();
        collider.Radius = 1.15f;
        collider.Height = 3;
        collider.Centre = new(0, .4f, 0);
        collider.IsTrigger = true;
        marker.Add<MobbiTouchInput>();
        var flameParent = marker.AddChild("Flames");
        var flame = Add(new Flame { Range = 4 }, default, scale: 2.5f, parent: flameParent.Transform);

        var fire = marker.Add<HelicopterFireController>();
        fire.fireBase = flameParent.Transform;
        fire.fireRenderer = flame.RequireInChildren<ModelRenderer>(includeInactive: true);
        fire.fireCollider = collider;
        fire.fireSmoke = AddSpray(ParticleEffect.Smoke, new(0, 1.6f, .3f), marker.Transform, scale: 1.8f);
        fire.fireSmoke.StartColourChoices = [new Colour(0x8C8890), new Colour(0x6E6A74)];
        fire.fireTimeoutSmoke = AddAttentionSmoke(new(-2.05f, 2.8f, -1.6f), new(0x6E6A74));
        return fire;
    }
}

namespace Mobbi.FireRescue;

/// <summary>Helicopter mission site with an empty pool and three guests waiting beside it.</summary>
sealed class PoolSite : MissionSite
{
    public PoolSite(Scene scene) : base(scene, "Pool party")
    {
        AddMarker("Mouth", default).AddModel("Mouth", PoolModels.Opening).Require<Renderer>().MaskMode = MaskMode.Hole;
        AddMarker("Basin", default).AddModel("Basin", PoolModels.Basin);
        Add(new Toy { Name = "Rim", Model = PoolModels.Rim, CollisionShapes = [] }, default, scale: 2);

        var party = AddPool();
        AddWater(party);
        AddGuests(party);
        AddScenery(Toy.Parasol(Palette.Honey, Palette.Milk), new(3.6f, 0, -.6f), sound: "umbrella_on_tap", scale: 1.15f);
        AddScenery(Toy.BeachBall(radius: .7f), new(.1f, 0, -.3f), sound: "sfx_boing_small");
        AddPuddle(1.2f, -3.65f);
        AddPuddle(3.7f, -3.5f);
        foreach (float x in (float[])[-4.9f, -3.9f, 1.2f]) AddReeds(new(x, 0, .3f));
    }

    HelicopterPoolParty AddPool()
    {
        var pool = AddMarker("Pond", PoolModels.Middle);
        var collider = pool.AddTouchArea(new(PoolModels.Right - PoolModels.Left, .7f, PoolModels.Back - PoolModels.Front), new(0, -.3f, 0));
        var party = pool.Add<HelicopterPoolParty>();
        party.waterPondCollider = collider;
        Mission.missionTargets = [party];
        Mission.waterTargets = [pool.Transform];
        return party;
    }

    void AddWater(HelicopterPoolParty party)
    {
        var water = AddMarker("Water", new(0, -.06f, 0));
        party.animator = water.Add<Animator>(static animator => animator.Controller = HelicopterAnimators.Pool);
        var surface = water.AddChild("Surface").Add<ModelRenderer>();
        surface.Model = PoolModels.Surface;
        surface.Colour = new(0x2FB4E8);
        surface.Opacity = .72f;
        surface.Role = RenderRole.Water;
        party.waveSprite = water.AddChild("Ripple", PoolModels.Middle.Add(y: .02f), new(90, 0, 0)).Add<SpriteRenderer>();
        party.waveSprite.Texture = ParticleArt.Ring;
        party.waveSprite.Size = new(2.6f, 4.5f);
        AddDuck(water);
    }

    // Adds a rubber duck, which lies on the floor of the empty pool and rises with the water.
    void AddDuck(SceneObject water)
    {
        var duck = Add(Toy.RubberDuck(), new(-3.6f, 0, -1.9f), yaw: 215, scale: 2, water.Transform);
        duck.AddTapResponse(sound: "ducky_squeak");
        duck.Add<SkyTouchForwarder>();
        duck.Layer = NoWaterCollisionLayer;
    }

    void AddGuests(HelicopterPoolParty party)
    {
        var waterLevel = AddMarker("Water level", PoolModels.Middle.Add(y: -.14f));
        waterLevel.AddTouchArea(new(PoolModels.Right - PoolModels.Left, .4f, PoolModels.Back - PoolModels.Front), new(0, -.2f, 0));
        var floor = AddFloorBounds(new(1.9f, 0, -2), width: 3.6f, depth: 2.6f);
        party.tottles =
        [
            AddGuest<PoolPartyTottle>(Characters.PoolChild, new(.5f, 0, -2.9f), yaw: 195, ImpatienceClips.Stamping, Face.Grumpy),
            AddGuest<PoolPartyArmUpTottle>(Characters.Swimmer, new(1.8f, 0, -1.3f), yaw: 200, FeelingClips.Encouraging, Face.Thoughtful),
            AddGuest<PoolPartyTottle>(Characters.Bather, new(3.1f, 0, -2.5f), yaw: 205, BalanceClips.Dizzy, Face.Sad),
        ];

        T AddGuest<T>(Appearance appearance, Vector3 position, float yaw, Clip waiting, Face mood) where T : PoolPartyTottle, new()
        {
            var guest = AddFigure<T>(appearance, position, yaw, floor, waiting, mood, figure =>
            {
                figure.helicopterPoolParty = party;
                figure.waterLevel = waterLevel.Transform;
            });
            guest.Add<PhysicsBody>(static body => body.IsDynamic = false);
            guest.shadow = AddShadow(guest);
            return guest;
        }
    }

    PoolPartyShadow AddShadow(PoolPartyTottle guest)
    {
        var shadow = AddMarker("Shadow", guest.Transform.LocalPosition).Add<PoolPartyShadow>();
        var sprite = shadow.Add<SpriteRenderer>();
        sprite.Texture = ParticleArt.Glow;
        sprite.Size = new(1);
        shadow.shadowColor = new(0, .1f, .2f, Alpha: .35f);
        shadow.fixedWorldRotation = true;
        shadow.refPositionTransform = guest.Transform;
        return shadow;
    }

    void AddPuddle(float x, float z)
    {
        var puddle = AddMarker("Puddle", new(x, 0, z));
        puddle.AddModel("Water", PoolModels.Puddle);
        puddle.AddTouchArea(new(1.9f, .3f, 1));
        puddle.Add<MobbiTouchInput>();
        puddle.Add<PoolPartyPuddle>();
    }

    void AddReeds(Vector3 position) =>
        Add(new Toy { Name = "Reeds", Model = PoolModels.Reeds }, position).Add<PoolPartyReeds>().IsDraggable = false;
}

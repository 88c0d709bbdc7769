namespace Mobbi.BeeKeeping;

/// <summary>Sub-scene of a meadow in the morning, from a bee's-eye view, with flowers as large as parasols.</summary>
sealed class MeadowScene : SubScene
{
    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Morning with
        {
            SkyTop = new(0x2FB6C8), SkyMiddle = new(0x8EE0DC), SkyBottom = new(0xF2FBE6), FogColour = new(0xC4EDE2),
        };
        LookFrom(new(0, 2.5f, -12), new(0, 3.15f, 0));
        SetSoundscape(tune: null, ambience: "countryside");
        var meadow = AddController<SceneController_BFLY>();
        meadow.flowerColours = [Palette.Poppy, new(0x4A74E8), new(0xFF7FA6), new(0x9A6BE0), new(0xFF9A2E), new(0xFFF6E6)];
        meadow.land = AddLand();
        AddBee(meadow);
        meadow.hintParticles = AddHintParticles();
        new MeadowChunks(this, meadow).AddAll();
        meadow.pollen = PollenBar.AddTo(this, meadow);
        meadow.bigCelebrationParticles = AddConfettiCannons();
    }

    Transform AddLand()
    {
        var land = Add("Land");
        FloorPanel grass = new(Pattern.Grass(new(0x7CC47A), new(0x9AD58A))) { Width = 160, BackZ = 24, IsSolid = false };
        Add(grass, parent: land.Transform);
        var hills = Skyline.Hills(new(0xA8DDB4), new(0x9AD6D2)) with { Width = 200, Height = .55f };
        Add(hills, new(0, 0, 12), parent: land.Transform);
        return land.Transform;
    }

    void AddBee(SceneController_BFLY meadow)
    {
        var bee = Add<BeeKeepingBee_BFLY>(new(0, 1, 0), name: "Bee");
        meadow.bee = bee;
        var visual = Add(Toy.Animal("bee"), scale: 2.2f, parent: bee.Transform);
        bee.animator = visual.Require<Animator>();
        bee.animator.Controller = BeeAnimators.Bee;

        var navigation = Add<BeeNavigationController_BFLY>(new(0, 0, 6), name: "Air");
        // The touch area just fills the widest and the narrowest screen. It is not larger, so that its centre stays at the bee.
        navigation.Object.AddTouchArea(new Vector3(48, 24, .1f));
        navigation.cameraRefTransform = ViewSettings.cameraRef;
        navigation.bee = bee;
        navigation.tapTarget = AddMarker("Flight target", parent: meadow.Transform);
        bee.beeNavigation = navigation;
        meadow.beeNavigationController = navigation;
    }

    ParticleSystem AddHintParticles()
    {
        var particles = Add(ParticleEffect.Sparkles, scale: .8f).Require<ParticleSystem>();
        particles.Rate = 40;
        particles.Size = (.7f, 1.4f);
        particles.Object.IsActive = false;
        return particles;
    }

    /// <summary>Adds an attach point for the bee to land on.</summary>
    public AttachPoint AddLandingPlace(string name, Transform parent, Vector3 position, float yaw)
    {
        var place = AddMarker(name, position, yaw, parent);
        return place.Add<AttachPoint>(static attachPoint =>
        {
            attachPoint.snapDistance = .2f;
            attachPoint.snapHeight = .1f;
        });
    }
}

using Mobbi.Effects;
using Mobbi.Paths;
using Toybox.Toys.Sounds;

namespace Mobbi.SoundsOfSummer;

/// <summary>
/// Sub-scene of the pool party: a terrace by the sea at sunset, with a DJ under a mirror ball, a slide, and a pool that is lit from below.
/// </summary>
sealed class PoolScene : SubScene
{
    // X coordinate of the pool's left edge. The pool extends beyond the screen to the right and to the front.
    const float PoolLeft = .55f;
    const float PoolFront = -6;
    const float PoolBack = 3.4f;
    const float WaterLevel = .06f;
    const float OffscreenX = -9;

    static readonly Vector3 boothPosition = new(-2.75f, 0, 2.9f);

    SceneController_SUNS controller = null!;
    Water water = null!;
    SOSUSUNSSlide slide = null!;

    public override float ToyScale => .5f;

    protected override SoundBook Book => SummerSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 5.9f, -12.4f), new(0, 2.45f, 1));
        LightingZone.Lighting = LightingPresets.Sunset;
        SetSoundscape(tune: null, ambience: "evening");
        controller = AddController<SceneController_SUNS>();
        AddTerrace();
        AddPool();
        AddSlide();
        AddBooth();
        AddGuests();
        AddPalm();
        AddCooler();
        AddFlowerPot();
        AddFan();
    }

    void AddTerrace()
    {
        Add(new LandBackdrop(Pattern.Boards(new(0xE79A86)), Skyline.Sea(new(0xB45CA8), new(0x7A4C9C))) { BackZ = 11 });
        // The lights hang between the DJ's canopy and the slide.
        Add(Toy.FairyLights(width: 8), new(1.25f, 4.7f, 6.6f)).AddTapResponse(sound: "sparkle_short");
    }

    void AddPool()
    {
        const float Width = 16;
        const float Depth = PoolBack - PoolFront;
        var basin = Add("Pool", new(PoolLeft, 0, PoolFront));
        basin.AddPart("Coping", PoolToys.CreatePoolEdge(Width, Depth));
        basin.AddPart("Ground", PoolToys.CreatePoolFloor(Width, Depth));
        AddWater(basin, Width, Depth);
    }

    /// <summary>Adds the surface of the pool's water, which splashes when tapped.</summary>
    void AddWater(SceneObject basin, float width, float depth)
    {
        var surface = basin.AddChild("Surface", new(width / 2, WaterLevel, depth / 2));
        var renderer = surface.AddRenderer(Model.Create(mesh => mesh.AddBoxTop(width, depth, edgeRadius: .01f)), RenderRole.Water);
        renderer.Colour = new(0x4CD6F5);
        renderer.Opacity = .72f;
        surface.AddTouchArea(new Vector3(width, .1f, depth));
        water = surface.Add<Water>();
        water.waterLevel = WaterLevel;
        var touchInput = surface.Add<MobbiTouchInput>(static input =>
        {
            input.isLongPressable = false;
            input.isDraggable = false;
        });
        touchInput.OnTouchOrLenientTap += water.HandleTouch;
        surface.Add<SwipeSurface>();
        surface.Add<ParticleFloor>().pattern = Pattern.Water(renderer.Colour);
        water.splashController = Add(SplashPrefabs.Splashes).Require<SplashController>();
    }

    void AddSlide()
    {
        const float TouchHeight = 3.9f;
        const float TouchWidth = 1.7f;
        var toy = Add(Toy.Slide(Palette.Milk, new(0xFFC83D), new(0xFF6FB0)), new(3.1f, 0, 7.2f), yaw: 90, scale: 1.4f);
        Vector3[] chute = [new(.3f, 2.95f, 0), new(2.2f, 2.8f, 0), new(3.6f, .6f, 0), new(6.1f, .6f, 0)];
        slide = toy.Add<SOSUSUNSSlide>(newSlide =>
        {
            newSlide.slidePath = toy.Add<Interactions.SlidePath>();
            newSlide.slidePath.path = toy.AddChild("Way down", new(0, .05f, 0)).Add<WayPath>(path => path.points = [.. chute]);
            newSlide.startSlidePoint = toy.AddChild("Start", chute[0], new(0, 90, 0)).Transform;
            newSlide.slideFirstStep = toy.AddChild("First step", new(-2, 1.2f, 0), new(0, 90, 0)).Transform;
            newSlide.bottomAttachpoint = AddSeat<AttachPoint>("Foot", new(-3, 0, 0), yaw: 90, triggersSit: false, parent: toy.Transform);
            newSlide.topAttachpoint = toy.AddAttachPoints(SocketKind.Stand)[0];
        });
        // The collider covers neither the figure at the top nor the flower next to the slide.
        var collider = toy.Require<BoxCollider>();
        collider.Size = collider.Size with { Y = TouchHeight, Z = TouchWidth };
        collider.Centre = collider.Centre with { Y = TouchHeight / 2 };
        toy.AddTapResponse(sound: "sfx_wood_knock");
        controller.slideAP = slide.topAttachpoint;
    }

    void AddBooth()
    {
        var desk = Add("DJ's desk", boothPosition);
        desk.AddRenderer(PoolToys.DjDesk);
        var dj = AddDj();
        Add("Canopy", boothPosition).AddRenderer(PoolToys.Canopy);
        var ceiling = boothPosition.Add(x: .1f, y: 4.3f);
        var ball = Add("Mirror ball", ceiling, scale: 1.3f).AddMirrorBall<DiscoBall>();
        var lamp = Add("Lamp", ceiling).AddHangingLamp<HangingLamp>(new(0xFF7FC2));
        var light = AddDiscoLight(ball, ceiling.Add(z: -3));
        var effects = AddDiscoEffects(desk);

        desk.AddTouchArea(new Vector3(4.8f, 3, 2), new(0, 1.5f, .5f));
        controller.sunsDJ = desk.Add<SUNS_DJ>(booth =>
        {
            booth.discoBall = ball;
            booth.lamp = lamp;
            booth.roomLight = light;
            booth.discoLight = effects;
            booth.dj = dj;
            booth.music = desk.AddChild("Music").Add<SoundSource>(static music => music.Loops = true);
            booth.records = [AddRecord(desk, -PoolToys.RecordOffset), AddRecord(desk, PoolToys.RecordOffset)];
        });
        desk.Add<MobbiTouchInput>().OnTouchOrLenientTap += controller.sunsDJ.OnTap;
    }

    Tottle_SOSU AddDj()
    {
        const float PlatformHeight = .3f;
        var dj = AddFigure<Tottle_SOSU>(Characters.Pessa, boothPosition.Add(y: PlatformHeight, z: 1.05f), scale: 1.25f);
        dj.Object.DisableColliders();
        dj.groundLevel = PlatformHeight;
        dj.Require<Animator>().Controller = PoolAnimators.Dj;
        return dj;
    }

    DiscoLight AddDiscoLight(DiscoBall ball, Vector3 position)
    {
        var light = Add<DiscoLight>(name: "Disco light");
        light.lightingZone = LightingZone;
        light.defaultColor = LightingZone.Lighting;
        var duskLight = LightingPresets.BlueHour.Mix(LightingPresets.Sunset, .35f);
        light.colors = [.. ball.colourVariations.Select(colour => duskLight with { SunLight = colour.LinearRgb * .95f })];
        light.spotProjector = light.Add<Projector>(static spots => spots.Intensity = 0);
        ball.spotProjector = light.spotProjector;
        light.Transform.Position = position;
        ball.OnColorChange += light.FlashColor;
        ball.OnTap += _ =>
        {
            light.FlashColor();
            Sound.PlayIfIdle("sparkle_short", ball.Transform);
        };
        return light;
    }

    DiscoParticlesVFX_SUNS AddDiscoEffects(SceneObject desk)
    {
        var effects = desk.Add<DiscoParticlesVFX_SUNS>();
        effects.starsVFX = AddBurst(ParticleEffect.Stars, new(0, 1.6f, 0), desk.Transform);
        // The canopy must not hide the fireworks.
        effects.particlesVFX =
        [
            AddMarker("First firework", new(1.7f, 4.7f, 9)),
            AddMarker("Second firework", new(4.4f, 4.7f, 9)),
            AddMarker("Third firework", new(6.6f, 5.4f, 9)),
        ];
        return effects;
    }

    static Transform AddRecord(SceneObject desk, float x) =>
        desk.AddPart("Record", PoolToys.Record, new(x, PoolToys.DeskHeight + .04f, -.02f)).Transform;

    void AddGuests()
    {
        (controller.mirelJrTottle, controller.mirelStartTargetPosition) = AddGuest(Characters.PoolChild, new(-1.1f, 0, 1.6f), scale: 1.05f);
        (controller.mennowTottle, controller.mennowStartTargetPosition) = AddGuest(Characters.Bather, new(-4.55f, 0, -.5f), scale: 1.15f);
        (controller.nivaTottle, controller.nivaStartTargetPosition) = AddGuest(Characters.Niva, new(-.65f, 0, -.9f), scale: 1.15f);
        controller.tottles = [controller.mennowTottle, controller.nivaTottle, controller.mirelJrTottle];
        Add("Step", new(.5f, 0, 4.9f)).AddRenderer(BeachToys.CreateStand(Palette.Blossom, static _ => { }));
        controller.mireljrStartAttachPoint = AddSeat<AttachPoint>("Step's top", new(.5f, .56f, 4.9f), triggersSit: false);
        foreach (var guest in controller.tottles) guest.AddAttachPoints([slide.topAttachpoint, controller.mireljrStartAttachPoint]);
    }

    /// <summary>Adds a guest of the pool party, who waits off the screen.</summary>
    /// <param name="position">Position to which the guest walks at the beginning.</param>
    (Tottle_SUNS Guest, Transform Place) AddGuest(Appearance appearance, Vector3 position, float scale)
    {
        var place = AddMarker($"Place of {appearance.Name}", position);
        var ripples = Add($"Ripples of {appearance.Name}").Add<WaterRipples>();
        var person = Add(Toy.Person(appearance), position with { X = OffscreenX - position.X }, yaw: 90, scale);
        person.Require<Animator>().Controller = PoolAnimators.Guest;
        ripples.waterRipple = Add(ParticleEffect.Ripples, parent: ripples.Transform).Require<ParticleSystem>();
        ripples.target = person.Transform;
        ripples.waterLevel = WaterLevel + .02f;
        person.Add<SoundsOfSummerSwimmingBehavior>(swimming =>
        {
            swimming.waterLevel = WaterLevel;
            swimming.water = water;
            swimming.waterRipple = ripples;
            swimming.waterMinMax = new(PoolLeft + .3f, 12);
        });
        return (person.AddFigure<Tottle_SUNS>(guest => guest.Slide = slide), place);
    }

    void AddPalm()
    {
        var landing = AddSeat<AttachPoint>("Under the palm", new(-.45f, 0, 2.6f), triggersSit: false);
        var palm = Add(Toy.Palm(), new(-.25f, 0, 6.3f), scale: 1.45f);
        var pineapple = Add(Toy.Pineapple(), new(.05f, 3.15f, 5.7f), scale: 2.3f).Add<Pineapple_SUNS>(fruit =>
        {
            fruit.landing = landing;
            fruit.draggingPlane = landing.Transform.Position;
        });
        var ring = AddRubberRing();
        pineapple.AddAttachPoints(
        [
            landing,
            AddSeat<AttachPoint>("In the ring", new(0, .12f, 0), triggersSit: false, parent: ring.Transform),
            AddSeat<AttachPoint>("On the cooler", new(-5.6f, 1.01f, 1.6f), triggersSit: false),
        ]);
        palm.AddTappableEffect<TreeShake_SUNS>(SFX.sosu_tree_palm_rustle_tap, new(.8f, 5, -.6f), BurstEffects.Leaves).pineapple = pineapple;
    }

    SceneObject AddRubberRing()
    {
        Vector3 ringPosition = new(4.1f, 0, .3f);
        var ring = Add("Swell", ringPosition with { Y = -.42f }).AddChild("Ring", new(0, .4f, 0));
        Add(Toy.RubberRing(Palette.Poppy, Palette.Milk), scale: 1.5f, parent: ring.Transform).DisableColliders();
        ring.Add<RubberRing_SUNS>();
        var ripples = Add("Rings", ringPosition with { Y = WaterLevel + .02f }).Add<WaterCircleRipple>();
        ripples.ripples = [AddRipple(), AddRipple(), AddRipple()];
        return ring;

        SpriteRenderer AddRipple() =>
            ripples.Object.AddChild("Ring", default, new(90, 0, 0)).AddRenderer(ParticleArt.Ring, new Vector2(3.4f), order: 1);
    }

    void AddCooler()
    {
        var cooler = Add("Cooler", new(-5.6f, 0, 1.6f));
        cooler.AddRenderer(PoolToys.Cooler);
        cooler.AddTouchArea(new Vector3(1.5f, 1.1f, 1.2f), new(0, .5f, 0));
        var drawer = cooler.AddPart("Drawer", PoolToys.CoolerDrawer).Transform;
        var effect = cooler.AddTappableEffect<TappableEffect>(SFX.default_bubbles_short, new(0, .7f, -.6f), AirBubbles.Puff);
        effect.drawer = drawer;
        effect.maxOpenZ = -.5f;
        effect.waitOpenTime = .4f;
        effect.ignoresTapsWhileOpen = true;
        effect.openSound = SFX.sosu_drawer_open;
        effect.closeSound = SFX.sosu_drawer_close;
    }

    void AddFlowerPot()
    {
        var pot = Add("Flower pot", new(4.75f, 0, 4.7f), default, scale: .95f);
        pot.AddRenderer(PoolToys.FlowerPot);
        pot.AddTouchArea(new Vector3(1.5f, 2.3f, 1), new(0, 1.1f, 0));
        var flower = pot.AddChild("Flower", new(0, 1.75f, 0), new(-62, 0, 0));
        flower.AddPart("Heart", PoolToys.FlowerCentre);
        pot.Add<FlowerSpin_SUNS>().spinObjects =
        [
            flower.AddPart("Outer petals", PoolToys.CreatePetals(new(0xFF5FA8), radius: .95f, count: 8, height: 0)).Transform,
            flower.AddPart("Middle petals", PoolToys.CreatePetals(new(0xFF9A5C), radius: .68f, count: 7, height: .06f)).Transform,
            flower.AddPart("Inner petals", PoolToys.CreatePetals(new(0xFFE08A), radius: .42f, count: 6, height: .12f)).Transform,
        ];
    }

    void AddFan()
    {
        var fan = Add("Fan", new(5.95f, 0, 4.2f));
        fan.AddRenderer(PoolToys.FanStand);
        fan.AddTouchArea(new Vector3(1.5f, 2.4f, .8f), new(0, 1.3f, 0));
        fan.Add<PropellerSpinner_RCKT>().spinObjects =
            [fan.AddPart("Blades", PoolToys.FanBlades, new(0, PoolToys.FanHeight, -.02f)).Transform];
    }
}

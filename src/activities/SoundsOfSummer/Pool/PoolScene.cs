using Mobbi.Effects;
using Mobbi.Paths;
using Toybox.Toys.Sounds;

namespace Mobbi.SoundsOfSummer;

/// <summary>A terrace by the sea at sunset: a DJ under a mirror ball, a slide, and a pool that is lit from below.</summary>
sealed class PoolScene : SubScene
{
    /// <summary>The pool is all that is to the right of this, from the viewer to its back edge.</summary>
    const float PoolLeft = .55f, PoolFront = -6, PoolBack = 3.4f;

    const float Surface = .06f, Outside = -9;

    static readonly Vector3 booth = new(-2.75f, 0, 2.9f);

    SceneController_SUNS pool = null!;
    Water water = null!;
    SOSUSUNSSlide slide = null!;

    public override float ToySize => .5f;

    protected override SoundBook Book => SummerSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 5.9f, -12.4f), new(0, 2.45f, 1));
        Stage.Mood = Moods.Sunset;
        Hear(null, around: "evening");
        pool = AddController<SceneController_SUNS>();
        Terrace();
        Pool();
        Slide();
        Booth();
        Guests();
        Palm();
        Toys();
    }

    void Terrace()
    {
        Add(new LandBackdrop(Pattern.Boards(new(0xE79A86)), Skyline.Sea(new(0xB45CA8), new(0x7A4C9C))) { Back = 11 });
        // From the canopy to the slide.
        Add(Toy.FairyLights(8), new(1.25f, 4.7f, 6.6f)).Answers("sparkle_short");
    }

    void Pool()
    {
        float wide = 16, deep = PoolBack - PoolFront;
        var basin = Add("Pool", new(PoolLeft, 0, PoolFront));
        basin.Part("Coping", PoolToys.Coping(wide, deep));
        basin.Part("Ground", PoolToys.Basin(wide, deep));
        var surface = basin.Child("Surface", new(wide / 2, Surface, deep / 2));
        var look = surface.Shows(Model.Of(b => b.Lid(wide, deep, .01f)), Role.Water);
        look.Colour = new(0x4CD6F5);
        look.Opacity = .72f;
        surface.Touchable(new Vector3(wide, .1f, deep));
        water = surface.With<Water>();
        water.waterLevel = Surface;
        surface.With<MobbiTouchInput>(static input => input.isDraggable = input.isLongPressable = false).OnPlainTouch += water.HandleTouch;
        surface.With<SwipeSurface>();
        surface.With<StrewnFloor>().pattern = Pattern.Water(look.Colour);
        water.splashController = Add(WaterLife.Splashes).The<SplashController>();
    }

    void Slide()
    {
        var toy = Add(Toy.Slide(Palette.Milk, new(0xFFC83D), new(0xFF6FB0)), new(3.1f, 0, 7.2f), 90, 1.4f);
        slide = toy.With<SOSUSUNSSlide>(it =>
        {
            it.slidePath = toy.With<Interactions.SlidePath>();
            it.slidePath.path = toy.Child("Way down", new(0, .05f, 0)).With<WayPath>(static way =>
                way.points = [new(.3f, 2.95f, 0), new(2.2f, 2.8f, 0), new(3.6f, .6f, 0), new(6.1f, .6f, 0)]);
            it.startSlidePoint = toy.Child("Start", new(.3f, 2.95f, 0), new(0, 90, 0)).Transform;
            it.slideFirstStep = toy.Child("First step", new(-2, 1.2f, 0), new(0, 90, 0)).Transform;
            it.bottomAttachpoint = Seat<AttachPoint>("Foot", new(-3, 0, 0), 90, isSeat: false, parent: toy.Transform);
            it.topAttachpoint = toy.Points(SpotKind.Stand)[0];
        });
        // It takes no taps from whoever stands up there, nor from the flower beside it.
        const float High = 3.9f, Wide = 1.7f;
        var shape = toy.The<BoxCollider>();
        shape.Size = shape.Size with { Y = High, Z = Wide };
        shape.Centre = shape.Centre with { Y = High / 2 };
        toy.Answers("sfx_wood_knock");
        pool.slideAP = slide.topAttachpoint;
    }

    void Booth()
    {
        var desk = Add("DJ's desk", booth);
        desk.Shows(PoolToys.Desk);
        var dj = Figure<Tottle_SOSU>(Folk.Pessa, booth.Add(y: .3f, z: 1.05f), scale: 1.25f);
        dj.Object.Untouchable();
        dj.groundLevel = .3f;
        dj.The<Animator>().Controller = PoolMoves.Dj;

        Add("Canopy", booth).Shows(PoolToys.Canopy);
        var sky = booth.Add(x: .1f, y: 4.3f);
        var ball = Add("Mirror ball", sky, scale: 1.3f).WithMirrorBall<DiscoBall>();
        var lamp = Add("Lamp", sky).WithHangingLamp<HangingLamp>(new(0xFF7FC2));
        var light = Add<DiscoLight>(name: "Disco light");
        light.stage = Stage;
        light.defaultColor = Stage.Mood;
        light.colors = [.. ball.colourVariations.Select(static colour =>
            Moods.BlueHour.Mix(Moods.Sunset, .35f) with { SunLight = colour.Light * .95f })];
        ball.spots = light.spots = light.With<Projector>(static spots => spots.Brightness = 0);
        light.Transform.Position = sky.Add(z: -3);
        ball.OnColorChange += light.FlashColor;
        ball.OnTap += _ =>
        {
            light.FlashColor();
            Sound.PlayOnce("sparkle_short", ball.Transform);
        };

        var effects = desk.With<DiscoParticlesVFX_SUNS>();
        effects.starsVFX = Burst(Spray.Stars, new(0, 1.6f, 0), desk.Transform);
        effects.particlesVFX =
        [
            // Beside the canopy.
            Mark("First firework", new(1.7f, 4.7f, 9)),
            Mark("Second firework", new(4.4f, 4.7f, 9)),
            Mark("Third firework", new(6.6f, 5.4f, 9)),
        ];

        desk.Touchable(new Vector3(4.8f, 3, 2), new(0, 1.5f, .5f));
        pool.sunsDJ = desk.With<SUNS_DJ>(it =>
        {
            it.discoBall = ball;
            it.lamp = lamp;
            it.roomLight = light;
            it.discoLight = effects;
            it.dj = dj;
            it.music = desk.Child("Music").With<SoundSource>(static music => music.Loops = true);
            it.records = [.. new[] { -1, 1 }.Select(side =>
                desk.Part("Record", PoolToys.Record, new(side * PoolToys.RecordAside, PoolToys.DeskHigh + .04f, -.02f)).Transform)];
        });
        desk.With<MobbiTouchInput>().OnPlainTouch += pool.sunsDJ.OnTap;
    }

    void Guests()
    {
        pool.mirelJrTottle = Guest(Folk.PoolChild, 1.6f, -1.1f, 1.05f, out pool.mirelStartTargetPosition);
        pool.mennowTottle = Guest(Folk.Bather, -.5f, -4.55f, 1.15f, out pool.mennowStartTargetPosition);
        pool.nivaTottle = Guest(Folk.Niva, -.9f, -.65f, 1.15f, out pool.nivaStartTargetPosition);
        pool.tottles = [pool.mennowTottle, pool.nivaTottle, pool.mirelJrTottle];
        Add("Step", new(.5f, 0, 4.9f)).Shows(BeachToys.Stand(Palette.Blossom, static _ => { }));
        pool.mireljrStartAttachPoint = Seat<AttachPoint>("Step's top", new(.5f, .56f, 4.9f), isSeat: false);
        foreach (var guest in pool.tottles) guest.AddAttachPoints([slide.topAttachpoint, pool.mireljrStartAttachPoint]);
    }

    Tottle_SUNS Guest(Look look, float lane, float x, float scale, out Transform place)
    {
        place = Mark($"Place of {look.Name}", new(x, 0, lane));
        var rings = Add($"Ripples of {look.Name}").With<WaterRipples>();
        var body = Add(Toy.Person(look), new(Outside - x, 0, lane), 90, scale);
        body.The<Animator>().Controller = PoolMoves.Guest;
        rings.waterRipple = Add(Spray.Ripples, parent: rings.Transform).The<ParticleSystem>();
        rings.target = body.Transform;
        rings.waterLevel = Surface + .02f;
        body.With<SoundsOfSummerSwimmingBehavior>(it =>
        {
            it.waterLevel = Surface;
            it.water = water;
            it.waterRipple = rings;
            it.waterMinMax = new(PoolLeft + .3f, 12);
        });
        return body.WithFigure<Tottle_SUNS>(guest => guest.Slide = slide);
    }

    void Palm()
    {
        var landing = Seat<AttachPoint>("Under the palm", new(-.45f, 0, 2.6f), isSeat: false);
        var palm = Add(Toy.Palm(), new(-.25f, 0, 6.3f), scale: 1.45f);
        var fruit = Add(Toy.Pineapple(), new(.05f, 3.15f, 5.7f), scale: 2.3f).With<Pineapple_SUNS>(it =>
        {
            it.landing = landing;
            it.draggingPlane = landing.Transform.Position;
        });
        var ring = Add("Swell", new(4.1f, -.42f, .3f)).Child("Ring", new(0, .4f, 0));
        Add(Toy.RubberRing(Palette.Poppy, Palette.Milk), scale: 1.5f, parent: ring.Transform).Untouchable();
        ring.With<RubberRing_SUNS>();
        var rings = Add("Rings", new(4.1f, Surface + .02f, .3f)).With<WaterCircleRipple>();
        rings.ripples = [.. Enumerable.Range(0, 3).Select(_ =>
            rings.Object.Child("Ring", default, new(90, 0, 0)).Shows(Bits.Ring, new Vector2(3.4f), order: 1))];
        fruit.AddAttachPoints([landing, Seat<AttachPoint>("In the ring", new(0, .12f, 0), isSeat: false, parent: ring.Transform),
            Seat<AttachPoint>("On the cooler", new(-5.6f, 1.01f, 1.6f), isSeat: false)]);
        palm.WithEffect<TreeShake_SUNS>(SFX.sosu_tree_palm_rustle_tap, new(.8f, 5, -.6f), Bursts.Leaves).pineapple = fruit;
    }

    void Toys()
    {
        var cooler = Add("Cooler", new(-5.6f, 0, 1.6f));
        cooler.Shows(PoolToys.Cooler);
        cooler.Touchable(new Vector3(1.5f, 1.1f, 1.2f), new(0, .5f, 0));
        var drawer = cooler.Part("Drawer", PoolToys.CoolerDrawer).Transform;
        var effect = cooler.WithEffect<TappableEffect>(SFX.default_bubbles_short, new(0, .7f, -.6f), AirBubbles.Puff);
        effect.drawer = drawer;
        effect.maxOpenZ = -.5f;
        effect.waitOpenTime = .4f;
        effect.restsWhileOpen = true;
        effect.openSound = SFX.sosu_drawer_open;
        effect.closeSound = SFX.sosu_drawer_close;

        var pot = Add("Flower pot", new(4.75f, 0, 4.7f), default, .95f);
        pot.Shows(PoolToys.FlowerPot);
        pot.Touchable(new Vector3(1.5f, 2.3f, 1), new(0, 1.1f, 0));
        var flower = pot.Child("Flower", new(0, 1.75f, 0), new(-62, 0, 0));
        flower.Part("Heart", PoolToys.Heart);
        pot.With<FlowerSpin_SUNS>().spinObjects =
        [
            flower.Part("Outer petals", PoolToys.Petals(new(0xFF5FA8), .95f, 8, 0)).Transform,
            flower.Part("Middle petals", PoolToys.Petals(new(0xFF9A5C), .68f, 7, .06f)).Transform,
            flower.Part("Inner petals", PoolToys.Petals(new(0xFFE08A), .42f, 6, .12f)).Transform,
        ];

        var fan = Add("Fan", new(5.95f, 0, 4.2f));
        fan.Shows(PoolToys.FanFoot);
        fan.Touchable(new Vector3(1.5f, 2.4f, .8f), new(0, 1.3f, 0));
        fan.With<PropellerSpinner_RCKT>().spinObjects = [fan.Part("Blades", PoolToys.Blades, new(0, PoolToys.FanHigh, -.02f)).Transform];
    }
}

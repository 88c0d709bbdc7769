using Toybox.Toys.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>Campfire sub-scene by a lake at night, with the tent behind the fire, and the father fishing at the shore.</summary>
sealed class CampfireScene : SubScene
{
    /// <summary>Z coordinate of the plane in which the player drags characters and objects, in units.</summary>
    internal const float FrontZ = -1.5f;

    /// <summary>X coordinate of the lake's shore at <see cref="FrontZ"/>, in units.</summary>
    internal const float ShoreX = 1.5f;

    static readonly Vector3 firePosition = new(-.35f, 0, -.4f);
    static readonly Vector3 tentPosition = new(-2.9f, 0, 3.9f);
    static readonly Vector3 stumpPosition = new(1.05f, 0, 1.9f);
    static readonly Vector3 stoolPosition = new(3.15f, 0, .9f);

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Night with { SunLight = new(.52f, .54f, .78f), Vignette = .35f };
        ViewSettings.SetCamera(new(.45f, 3.7f, -9.4f), new(.45f, 1.3f, 1));
        ViewSettings.fourToThreeScreenCamOffset = 3.1f;
        ViewSettings.ambientLoop = Sound.GetClip("sfx_th_ambience_night_loop");
        AddLand();
        var controller = AddController<AC_Controller>();
        AddSky();
        controller.campfire = this.AddCampfire(firePosition);
        controller.fishTemplate = this.AddFishTemplate();
        controller.guitar = this.AddGuitarWithRucksack();
        controller.stump = AddStump();
        controller.tent = AddTent();
        AddFamily(controller);
        controller.stool = AddStool();
        var splashes = AddLake();
        controller.dad = this.AddFisherman(stoolPosition, splashes);
        controller.dad.keepFishLocation = controller.campfire.cookspot;
        AddSquirrel();
    }

    void AddFamily(AC_Controller controller)
    {
        AC_SnapPeg[] pegs = [controller.stump, controller.tent.entrancePeg];
        controller.mom = this.AddWalkingFigure(Family.Mom, new(-2.95f, 0, -.1f), yaw: 115, pegs);
        controller.girl = this.AddWalkingFigure(Family.Girl, new(-1.8f, 0, -1.1f), yaw: 110, pegs);
        controller.boy = this.AddWalkingFigure(Family.Boy, new(-1.45f, 0, 1.3f), yaw: 145, pegs);
        controller.tent.kidOccupants = [controller.girl, controller.boy];
        controller.tent.adultOccupants = [controller.mom];
    }

    AC_SitPeg AddStool()
    {
        Add(Toy.Stool(Palette.Poppy), stoolPosition, scale: 1.1f).DisableColliders();
        return Add("Stool", stoolPosition.Add(y: .46f), new(0, 168, 0)).Add<AC_SitPeg>();
    }

    AC_SnapPeg AddStump()
    {
        Add(Toy.Stump(), stumpPosition, scale: 1.35f).AddTapResponse(sound: "sfx_wood_knock");
        return Add("Stump seat", stumpPosition.Add(y: .57f), new(0, 188, 0)).Add<AC_SitPeg>();
    }

    CampingTent AddTent()
    {
        var toy = Add(Toy.Tent(Palette.Carrot, Palette.Honey), tentPosition, yaw: -12, scale: 1.3f);
        var tent = toy.Add<CampingTent>();
        var touchBox = toy.Require<BoxCollider>();
        touchBox.SetTouchBox(new(4.4f, 3.5f, 3), new(0, 1.75f, .5f));
        tent.tentCollider = touchBox;
        tent.entrancePeg = Add("Tent entrance", toy.Transform.PointToWorld(new(0, 0, -2.7f)), new(0, 170, 0)).Add<AC_SnapPeg>();
        tent.sleepingPeg = Add("Bed", tentPosition).Add<AC_SnapPeg>();
        tent.tentRenderer = toy.AddChild("Door", new(0, 1.7f, -1.95f)).Add<SpriteRenderer>();
        tent.tentRenderer.Size = new(4.4f, 3.35f);
        tent.occupiedKidSprite = TentDoor.WithSleepingChild;
        tent.occupiedAdultSprite = TentDoor.WithSleepingAdult;
        tent.snoringParticleSystem = this.AddParticleEffect(Snoring.SleepLetters, new(.6f, 2.8f, -2.2f), toy.Transform);
        return tent;
    }

    SplashController AddLake()
    {
        var lake = this.AddShallows(shore: new(0x9C8C94), water: new(0x3C6CE0),
            new(ShoreX + .4f, -8), new(18, -8), new(18, 7), new(4.6f, 7), new(4.7f, .3f), new(ShoreX + .6f, -.1f));
        lake.AddTouchArea(new(12, .1f, 6), new(ShoreX + 6.6f, 0, -3.2f));
        var river = lake.Add<CampingFunRiver>();
        river.splashController = CampingSplashController.AddTo(this);
        return river.splashController;
    }

    void AddLand()
    {
        Add(new LandBackdrop(Pattern.Strewn(new(0x6C8C64), new(0x9CA870)), Skyline.Firs() with { Height = .8f }) { BackZ = 17 });
        var ground = Add<WalkArea>();
        ground.Outline = [new(-9, -2.2f), new(ShoreX + .6f, -2.2f), new(ShoreX + .6f, 5), new(-9, 5)];
        ground.Margin = .3f;
        this.AddCopies(Toy.Fir(), OutdoorScenery.RustleSound, (X: -6.6f, Z: 3.4f, Size: 1.6f), (X: -8.4f, Z: 1.8f, Size: 1.3f),
            (X: -.2f, Z: 6.6f, Size: 1.3f), (X: 1.6f, Z: 7.4f, Size: 1.05f));
        this.AddCopies(OutdoorPlants.Reeds, OutdoorScenery.RustleSound, (X: 4.9f, Z: 1.6f, Size: 1), (X: 4.5f, Z: 3.4f, Size: 1.1f));
        this.AddCopies(Toy.Mushroom(), OutdoorScenery.BoingSound, (X: -3.2f, Z: -2.3f, Size: .55f), (X: -2.7f, Z: -2.55f, Size: .4f));
        AddLantern();
    }

    void AddLantern()
    {
        var lantern = Add(Toy.Lantern(), new(2.3f, 0, .45f), scale: .9f);
        lantern.AddTapResponse(sound: "sfx_lantern_bell");
        lantern.AddChild("Light", new(0, 1.2f, -1.6f)).Add<Glow>(static glow =>
        {
            glow.Radius = 0;
            glow.Range = 7;
        });
    }

    void AddSky()
    {
        var sky = Add("Stars");
        Add(Toy.Moon(), new(4.2f, 3.5f, 15), scale: 1.1f, parent: sky.Transform).AddTapResponse(sound: "sfx_moon_sparkle");
        Add(Weather.Fireflies, parent: sky.Transform);
    }

    void AddSquirrel()
    {
        Add(Toy.Log(), new(2.9f, 0, 4.4f), yaw: -15, scale: 1.2f).AddTapResponse(sound: "sfx_wood_knock");
        var toy = Add(Toy.Animal("squirrel"), new(2.7f, .56f, 4.3f), yaw: 190, scale: 1.1f);
        var squirrel = toy.Add<AC_SleepySquirrel>();
        squirrel.anim = toy.Require<Animator>();
        squirrel.anim.Controller = CamperAnimators.Woodland;
        squirrel.head = toy.AddHeadController<MobbiCharacterHead>();
        squirrel.eyes = toy.Add<MobbiAnimalEyes>();
        squirrel.eyes.animator = squirrel.anim;
        squirrel.sleepFocus = toy.AddChild("Sleep focus pivot", new(0, .3f, 1)).AddChild("Sleep focus").Transform;
    }
}

using Toybox.Toys.Sounds;

namespace Mobbi.SoundsOfSummer;

/// <summary>
/// Pool party sub-scene: a terrace by the sea at sunset, with a DJ under a mirror ball, a slide, and a pool lit from below.
/// </summary>
sealed class PoolScene : SubScene
{
    public override float ToyScale => .5f;

    protected override SoundBook SoundBook => SummerSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 5.9f, -12.4f), new(0, 2.45f, 1));
        LightingZone.Lighting = LightingPresets.Sunset;
        SetSoundscape(tune: null, ambience: "evening");
        var controller = AddController<SceneController_SUNS>();
        AddTerrace();
        var water = new PoolWater(this).Build();
        var slide = new PoolSlide(this).Build();
        controller.slideAP = slide.topAttachpoint;
        controller.sunsDJ = new DjBooth(this).Build();
        new PoolGuests(this, controller, water, slide).Build();
        new PalmWithPineapple(this).Build();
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
        var flower = pot.AddChild("Flower", new(0, PoolToys.FlowerHeight, 0), new(-62, 0, 0));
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

using Toybox.Toys.Sounds;

namespace Mobbi.FestiveFun;

/// <summary>Sub-scene of a village square at night, where Santa conducts a choir on snowy steps in front of a tall tree.</summary>
sealed class CarolScene : SubScene
{
    /// <summary>X coordinate of the choir's centre.</summary>
    public const float ChoirX = 1.4f;

    protected override SoundBook SoundBook => FestiveSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 7.2f, -24), new(0, 5.2f, 2));
        LightingZone.Lighting = LightingPresets.Night with { SunLight = new(.72f, .62f, .6f), SkyLight = new(.2f, .24f, .5f) };
        SetSoundscape(tune: null, ambience: "night");
        var controller = AddController<SceneController_SING>();
        ConnectMusic(controller);
        AddSquare();
        controller.figs = new ChoirSetup(this).AddChoir();
        controller.santa = AddSanta();
    }

    void ConnectMusic(SceneController_SING controller)
    {
        controller.loopStartEvent = CarolMusic.StartLoop;
        controller.loopStopEvent = CarolMusic.StopLoop;
        controller.santaStartEvent = CarolMusic.StartOneShot;
        controller.santaStopEvent = CarolMusic.StopOneShot;
        AddEventHandler(CarolMusic.OneShotStarted, controller.HandleOneShotStart);
        AddEventHandler(CarolMusic.OneShotEnded, controller.HandleOneShotStop);
    }

    void AddEventHandler(string name, Action action)
    {
        var listener = Add($"{name} listener");
        listener.Add<SonvaleCustomEventHandler>(handler =>
        {
            handler.sonvaleCustomEvent = name;
            handler.OnSonvaleCustomEvent += action;
        });
    }

    void AddSquare()
    {
        Add(new LandBackdrop(Pattern.Snow(new(0xC9D4F0)), Skyline.Town(new(0x2C3478), new(0x3A4490))) { BackZ = 15 });
        Add(Toy.FestiveTree(), new(1.4f, 0, 9.5f), scale: 3.9f).AddTapResponse(sound: "sfx_twinkle");
        AddSteps();
        this.AddHouse(x: -9.8f, windowX: -7.6f, wallColour: new(0xA85A4C), shutterColour: Palette.Leaf, Toy.Animal("cat"));
        this.AddHouse(x: 12.4f, windowX: 10.1f, wallColour: new(0x4F6FA8), shutterColour: Palette.Poppy, Toy.Animal("owl"));
        AddStar(x: -4.9f);
        AddStar(x: 7.9f);
        AddGlitter();
    }

    // Adds the steps on which the choir stands, with a garland in front of each raised row.
    void AddSteps()
    {
        Add("Steps", new(ChoirX, 0, 0)).AddRenderer(CarolToys.Steps);
        for (int row = 1; row < CarolToys.RowCount; row++)
        {
            float height = CarolToys.FirstStepHeight + row * CarolToys.StepHeight;
            Vector3 position = new(ChoirX, height - .25f, row * CarolToys.StepDepth - .25f);
            Add("Garland", position).AddRenderer(new Garland(Width: 12.8f, ArcCount: 6, Sag: .5f).CreateModel());
        }
    }

    void AddStar(float x)
    {
        Add("Pole", new(x, 0, 5.4f)).AddRenderer(CarolToys.Pole);
        var star = Add(Toy.GoldStar(), new(x, CarolToys.PoleHeight, 5.4f), scale: 1.9f);
        star.Add<TappableSpinner_SING>();
    }

    // Adds star bursts that appear at random places of the Christmas tree.
    void AddGlitter()
    {
        var glitter = Add<RandomVFX>(name: "Glitter");
        Vector3[] bursts = [new(0, 10.2f, 6), new(3, 10, 7), new(1, 12, 7), new(-1.8f, 9, 6), new(4.6f, 8.9f, 6)];
        glitter.vfx = [.. bursts.Select(position => AddBurst(ParticleEffect.Stars, position, glitter.Transform, scale: .6f, seconds: 1))];
    }

    Santa_SING AddSanta()
    {
        var santa = AddFigure<Santa_SING>(Characters.Santa, new(-8.2f, 0, -2.9f), yaw: 140, scale: 1.45f);
        santa.IsDraggable = false;
        // The baton points upwards, because it would otherwise touch Santa's beard.
        santa.Object.Require(HoldSockets.RightHand).AddChild("Baton", default, new(-60, -45, 0)).AddRenderer(CarolToys.Baton);
        var sparkles = Add(ParticleEffect.Sparkles, new(-8.2f, 4, -2.9f), scale: 1.6f);
        sparkles.IsActive = false;
        santa.playVFX = [sparkles];
        return santa;
    }
}

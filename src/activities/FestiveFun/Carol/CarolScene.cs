using Toybox.Toys.Household;
using Toybox.Toys.Sounds;
using static Mobbi.FestiveFun.Tottle_SING;

namespace Mobbi.FestiveFun;

/// <summary>Scene of a village square at night, with a choir on snowy steps in front of a tall tree, and Santa as the conductor.</summary>
sealed class CarolScene : SubScene
{
    const float Back = 5.6f;
    const float ChoirX = 1.4f;

    readonly List<Tottle_SING> choir = [];

    protected override SoundBook Book => FestiveSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 7.2f, -24), new(0, 5.2f, 2));
        LightingZone.Lighting = LightingPresets.Night with { SunLight = new(.72f, .62f, .6f), SkyLight = new(.2f, .24f, .5f) };
        SetSoundscape(tune: null, ambience: "night");
        var controller = AddController<SceneController_SING>();
        ConnectMusic(controller);
        AddSquare();
        AddChoir();
        controller.figs = choir;
        controller.santa = AddSanta();
    }

    void ConnectMusic(SceneController_SING controller)
    {
        controller.loopStartEvent = CarolMusic.LoopStart;
        controller.loopStopEvent = CarolMusic.LoopStop;
        controller.santaStartEvent = CarolMusic.OneShotStart;
        controller.santaStopEvent = CarolMusic.OneShotStop;
        AddEventHandler(CarolMusic.CarolDrum + "_started", controller.HandleOneShotStart);
        AddEventHandler(CarolMusic.CarolDrum + "_ended", controller.HandleOneShotStop);
    }

    void AddEventHandler(string name, Action action)
    {
        var listener = Add($"Hears {name}");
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
        AddHouse(x: -9.8f, windowX: -7.6f, wallColour: new(0xA85A4C), shutterColour: Palette.Leaf, Toy.Animal("cat"));
        AddHouse(x: 12.4f, windowX: 10.1f, wallColour: new(0x4F6FA8), shutterColour: Palette.Poppy, Toy.Animal("owl"));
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

    // Adds star bursts that appear at random places of the Christmas tree.
    void AddGlitter()
    {
        var glitter = Add<RandomVFX>(name: "Glitter");
        Vector3[] bursts = [new(0, 10.2f, 6), new(3, 10, 7), new(1, 12, 7), new(-1.8f, 9, 6), new(4.6f, 8.9f, 6)];
        glitter.vfx = [.. bursts.Select(position => AddBurst(ParticleEffect.Stars, position, glitter.Transform, scale: .6f, seconds: 1))];
    }

    void AddHouse(float x, float windowX, Colour wallColour, Colour shutterColour, IPrefab resident)
    {
        var beamColour = wallColour.Mix(Palette.Night, .35f);
        Add("House", new(x, 0, Back)).AddRenderer(CarolToys.CreateHouse(wallColour, beamColour, windowX - x));
        // Picture between the window and its shutters. The animal is seen from the front, so that one open shutter is enough to recognise
        // it.
        var picture = Add("Who lives there", new(windowX, 4.85f, Back - .1f));
        var portrait = new Portrait(resident) { Width = 256, CloseUpJoint = Joint.Head, Yaw = 180, Pitch = 0 };
        picture.AddRenderer(portrait.CreateTexture(), new Vector2(2.5f));
        AddShutter(windowX, side: -1, shutterColour);
        AddShutter(windowX, side: 1, shutterColour);
    }

    /// <summary>Adds a shutter to a window of a house.</summary>
    /// <param name="side">-1 for the left shutter, 1 for the right shutter.</param>
    void AddShutter(float windowX, int side, Colour colour)
    {
        float centreX = -side * .74f;
        var shutter = Add("Shutter", new(windowX + side * 1.5f, 3.5f, Back - .15f));
        shutter.AddRenderer(Model.Create(mesh =>
        {
            mesh.SetPaint(colour.WithGloss(.3f)).AddStandingBox(centreX, 0, 0, new(1.46f, 2.8f, .22f), edgeRadius: .07f);
            mesh.SetPaint(Palette.Milk).AddStandingBox(centreX, .95f, -.1f, new(.9f, .9f, .12f), edgeRadius: .2f);
        }));
        shutter.AddTouchArea(new Vector3(1.5f, 2.8f, .6f), new(centreX, 1.4f, 0));
        shutter.Add<TappableWindowOrDoor>(window =>
        {
            window.swingingTransform = shutter.Transform;
            window.openRotation = new(0, side * 150, 0);
        });
        Vector3 burstPosition = new(windowX, 4.8f, Back - 1);
        shutter.Add<TappableWindowFX_SING>().vfx =
        [
            AddBurst(ParticleEffect.Confetti, burstPosition, Add("Confetti").Transform, scale: .7f, seconds: 1),
            AddBurst(ParticleEffect.Stars, burstPosition, Add("Stars").Transform, scale: 1.4f, seconds: 1),
        ];
    }

    void AddStar(float x)
    {
        Add("Pole", new(x, 0, 5.4f)).AddRenderer(CarolToys.Pole);
        var star = Add(Toy.GoldStar(), new(x, CarolToys.PoleHeight, 5.4f), scale: 1.9f);
        star.Add<TappableSpinner_SING>();
    }

    void AddChoir()
    {
        // The singers are added from the back row, in which the adults stand, to the front. Each figure is visible between the figures in
        // front.
        var bellRinger = AddSinger(Characters.Grandmother, stem: 2, place: -1.5f, row: 2, FigAnimation.PlayJingleBells);
        AddSinger(Characters.Amara, stem: 4, place: -.5f, row: 2);
        AddSinger(Characters.Singh, stem: 5, place: .5f, row: 2);
        AddSinger(Characters.Grandfather, stem: 3, place: 1.5f, row: 2);
        AddSinger(Characters.Leo, stem: 6, place: -1, row: 1);
        AddSinger(Characters.Mei, stem: 7, place: 0, row: 1);
        AddSinger(Characters.Otto, stem: 8, place: 1, row: 1);
        var jingleRinger = AddSinger(Characters.Zimma, stem: 1, place: -1.5f, row: 0, FigAnimation.PlayJingleBells);
        var zuri = AddSinger(Characters.Zuri, stem: 9, place: -.5f, row: 0);
        var tom = AddSinger(Characters.Tom, stem: 9, place: .5f, row: 0);
        zuri.connectedFigs = [tom];
        tom.connectedFigs = [zuri];
        // The guitarist stands at the end of the row, where there is space for the neck of the guitar.
        var guitarist = AddSinger(Characters.Layla, stem: 0, place: 1.5f, row: 0, FigAnimation.PlayGuitar);

        AddBell(bellRinger);
        AddBell(jingleRinger);
        AddGuitar(guitarist);
    }

    // Adds a bell that a singer holds by its handle.
    void AddBell(Tottle_SING ringer)
    {
        var hand = ringer.Object.Require(HoldSockets.RightHand).Transform;
        Add(Toy.Bell(Palette.Poppy), new(0, -1.1f, 0), scale: 1.1f, parent: hand).DisableColliders();
    }

    void AddGuitar(Tottle_SING guitarist)
    {
        const float Scale = 1.4f;
        var belly = guitarist.Object.Require(HoldSockets.Belly).Transform;
        var guitar = Add(Toy.Guitar(), parent: belly, scale: Scale).DisableColliders().Transform;
        guitar.LocalRotation = Quaternion.Inverse(Angle.Euler(0, 180, -90));
        // The body of the guitar is centred in front of the figure's belly.
        guitar.LocalPosition = new Vector3(.1f, .1f, .3f) - Vector3.Transform(new(0, .47f * Scale, 0), guitar.LocalRotation);
    }

    /// <summary>Adds a member of the choir.</summary>
    /// <param name="stem">Index of the singer's part in <see cref="CarolMusic.Loops"/>.</param>
    /// <param name="place">Number of places from the centre of the row. Negative to the left.</param>
    /// <param name="row">Zero-based index of the row, from front to back.</param>
    Tottle_SING AddSinger(Appearance appearance, int stem, float place, int row, FigAnimation animation = FigAnimation.Sing)
    {
        const float Spacing = 2.95f;
        var dressed = appearance with { Neckwear = Neckwear.Scarf, NeckwearColour = row % 2 == 0 ? Palette.Poppy : Palette.Leaf };
        Vector3 position =
            new(ChoirX + place * Spacing, CarolToys.FirstStepHeight + row * CarolToys.StepHeight, (row + .4f) * CarolToys.StepDepth);
        var singer = AddFigure<Tottle_SING>(dressed, position, FacingCamera + 7 * place, scale: 1.45f);
        singer.IsDraggable = false;
        singer.figAnimation = animation;
        singer.stems = [CarolMusic.Loops[stem], CarolMusic.OneShots[stem]];
        singer.playVFX = [AddNotes(position)];
        choir.Add(singer);
        return singer;
    }

    // Adds the particle effect for the musical notes that rise above a singing figure.
    SceneObject AddNotes(Vector3 position)
    {
        var notes = Add(Radios.Notes, position.Add(y: 4.2f, z: -1.2f), scale: 1.4f);
        var particles = notes.Require<ParticleSystem>();
        particles.PlaysOnStart = true;
        particles.Rate = 1.1f;
        // Brighter than the default colours, which are barely visible against the tree and the night sky.
        particles.StartColourChoices = [Palette.Honey, Palette.Milk, Palette.Blossom, Palette.Lime];
        notes.IsActive = false;
        return notes;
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

using Toybox.Toys.Household;
using Toybox.Toys.Sounds;
using static Mobbi.FestiveFun.Tottle_SING;

namespace Mobbi.FestiveFun;

/// <summary>A village square at night: a choir on snowy steps before a tall tree, and Santa with a baton.</summary>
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
        SetSoundscape(null, around: "night");
        var scene = AddController<SceneController_SING>();
        scene.loopStartEvent = CarolMusic.LoopStart;
        scene.loopStopEvent = CarolMusic.LoopStop;
        scene.santaStartEvent = CarolMusic.OneShotStart;
        scene.santaStopEvent = CarolMusic.OneShotStop;
        AddEventHandler(CarolMusic.Once + "_started", scene.HandleOneShotStart);
        AddEventHandler(CarolMusic.Once + "_ended", scene.HandleOneShotStop);
        AddSquare();
        AddChoir();
        scene.figs = choir;
        scene.santa = Santa();
    }

    void AddEventHandler(string name, Action action) => Add($"Hears {name}").Add<SonvaleCustomEventHandler>(relay =>
    {
        relay.sonvaleCustomEvent = name;
        relay.OnSonvaleCustomEvent += action;
    });

    void AddSquare()
    {
        Add(new LandBackdrop(Pattern.Snow(new(0xC9D4F0)), Skyline.Town(new(0x2C3478), new(0x3A4490))) { Back = 15 });
        Add(Toy.FestiveTree(), new(1.4f, 0, 9.5f), scale: 3.9f).WithTapResponse("sfx_twinkle");
        Add("Steps", new(ChoirX, 0, 0)).AddRenderer(CarolToys.Steps);
        for (int row = 1; row < CarolToys.RowCount; row++)
            Add("Garland", new(ChoirX, CarolToys.LowStep + row * CarolToys.Step - .25f, row * CarolToys.StepDepth - .25f))
                .AddRenderer(Festive.Garland(12.8f, 6, .5f));
        House(-9.8f, window: -7.6f, new(0xA85A4C), Palette.Leaf, Toy.Animal("cat"));
        House(12.4f, window: 10.1f, new(0x4F6FA8), Palette.Poppy, Toy.Animal("owl"));
        foreach (float x in new[] { -4.9f, 7.9f }) Star(x);
        var glitter = Add<RandomVFX>(name: "Glitter");
        Vector3[] bursts = [new(0, 10.2f, 6), new(3, 10, 7), new(1, 12, 7), new(-1.8f, 9, 6), new(4.6f, 8.9f, 6)];
        glitter.vfx = [.. bursts.Select(position => Burst(ParticleEffect.Stars, position, glitter.Transform, .6f, seconds: 1))];
    }

    void House(float x, float window, Colour walls, Colour shutters, IPrefab lives)
    {
        Add("House", new(x, 0, Back)).AddRenderer(CarolToys.House(walls, walls.Mix(Palette.Night, .35f), window - x));
        // Between the pane and its shutters, and full face, so that one open shutter shows who it is.
        Add("Who lives there", new(window, 4.85f, Back - .1f))
            .AddRenderer(new Portrait(lives) { Width = 256, CloseUp = Joint.Head, Yaw = 180, Pitch = 0 }.Take(), new Vector2(2.5f));
        foreach (int side in new[] { -1, 1 })
        {
            var leaf = Add("Shutter", new(window + side * 1.5f, 3.5f, Back - .15f));
            leaf.AddRenderer(Model.Create(mesh =>
            {
                mesh.In(shutters.Shine(.3f)).Block(-side * .74f, 0, 0, new(1.46f, 2.8f, .22f), .07f);
                mesh.In(Palette.Milk).Block(-side * .74f, .95f, -.1f, new(.9f, .9f, .12f), .2f);
            }));
            leaf.Touchable(new Vector3(1.5f, 2.8f, .6f), new(-side * .74f, 1.4f, 0));
            leaf.Add<TappableWindowOrDoor>(shutter =>
            {
                shutter.swingingTransform = leaf.Transform;
                shutter.openRotation = new(0, side * 150, 0);
            });
            leaf.Add<TappableWindowFX_SING>().vfx =
            [
                Burst(ParticleEffect.Confetti, new(window, 4.8f, Back - 1), Add("Confetti").Transform, .7f, seconds: 1),
                Burst(ParticleEffect.Stars, new(window, 4.8f, Back - 1), Add("Stars").Transform, 1.4f, seconds: 1),
            ];
        }
    }

    void Star(float x)
    {
        Add("Pole", new(x, 0, 5.4f)).AddRenderer(CarolToys.Pole);
        var star = Add(Toy.GoldStar(), new(x, CarolToys.PoleHeight, 5.4f), scale: 1.9f);
        star.Add<TappableSpinner_SING>();
    }

    void AddChoir()
    {
        // From the back, where the grown-ups stand. All look out between those before them.
        var bells = Sing(Characters.Grandmother, 2, -1.5f, 2, FigAnimation.PlayJingleBells);
        Sing(Characters.Amara, 4, -.5f, 2);
        Sing(Characters.Singh, 5, .5f, 2);
        Sing(Characters.Grandfather, 3, 1.5f, 2);
        Sing(Characters.Leo, 6, -1, 1);
        Sing(Characters.Mei, 7, 0, 1);
        Sing(Characters.Otto, 8, 1, 1);
        var jingles = Sing(Characters.Zimma, 1, -1.5f, 0, FigAnimation.PlayJingleBells);
        var tottle = Sing(Characters.Zuri, 9, -.5f, 0);
        var other = Sing(Characters.Tom, 9, .5f, 0);
        tottle.connectedFigs = [other];
        other.connectedFigs = [tottle];
        // Nobody stands where the neck of the guitar is.
        var guitarist = Sing(Characters.Layla, 0, 1.5f, 0, FigAnimation.PlayGuitar);

        foreach (var ringer in new[] { bells, jingles })
            // By its handle.
            Add(Toy.Bell(Palette.Poppy), new(0, -1.1f, 0), scale: 1.1f, parent: ringer.Object.Require(Hold.RightHand).Transform)
                .Untouchable();
        var guitar = Add(Toy.Guitar(), parent: guitarist.Object.Require(Hold.Belly).Transform, scale: 1.4f).Untouchable().Transform;
        guitar.LocalRotation = Quaternion.Inverse(Angle.Euler(0, 180, -90));
        guitar.LocalPosition = new Vector3(.1f, .1f, .3f) - Vector3.Transform(new(0, .47f * 1.4f, 0), guitar.LocalRotation);
    }

    /// <param name="place">From the middle of its row, in persons.</param>
    Tottle_SING Sing(Appearance appearance, int stem, float place, int row, FigAnimation does = FigAnimation.Sing)
    {
        const float Apart = 2.95f;
        var dressed = appearance with { Neckwear = Neckwear.Scarf, NeckwearColour = row % 2 == 0 ? Palette.Poppy : Palette.Leaf };
        Vector3 position = new(ChoirX + place * Apart, CarolToys.LowStep + row * CarolToys.Step, (row + .4f) * CarolToys.StepDepth);
        var singer = AddFigure<Tottle_SING>(dressed, position, FacingCamera + 7 * place, 1.45f);
        singer.IsDraggable = false;
        singer.figAnimation = does;
        singer.stems = [CarolMusic.Loops[stem], CarolMusic.OneShots[stem]];
        var notes = Add(Radios.Notes, position.Add(y: 4.2f, z: -1.2f), scale: 1.4f);
        var particles = notes.Require<ParticleSystem>();
        particles.PlaysOnStart = true;
        particles.Rate = 1.1f;
        // The usual ones are lost before tree and night.
        particles.StartColours = [Palette.Honey, Palette.Milk, Palette.Blossom, Palette.Lime];
        notes.IsActive = false;
        singer.playVFX = [notes];
        choir.Add(singer);
        return singer;
    }

    Santa_SING Santa()
    {
        var santa = AddFigure<Santa_SING>(Characters.Santa, new(-8.2f, 0, -2.9f), yaw: 140, scale: 1.45f);
        santa.IsDraggable = false;
        // Upright, or it would be in his beard while he conducts.
        santa.Object.Require(Hold.RightHand).AddChild("Baton", default, new(-60, -45, 0)).AddRenderer(CarolToys.Baton);
        var sparkles = Add(ParticleEffect.Sparkles, new(-8.2f, 4, -2.9f), scale: 1.6f);
        sparkles.IsActive = false;
        santa.playVFX = [sparkles];
        return santa;
    }
}

using Mobbi.VyxWater;

namespace Mobbi.SoundsOfSummer;

/// <summary>
/// Beach sub-scene: white sand at noon and a strip of turquoise sea. A figure can make music on the keys of a giant keyboard.
/// </summary>
sealed class BeachScene : SubScene
{
    const float KeyboardZ = .05f;
    const float ShoreZ = 13;
    const float SeaWidth = 44;

    /// <summary>Z coordinate of the row of instruments behind the giant keyboard.</summary>
    const float BandZ = 4.4f;

    // On the beach, the water turns into white foam.
    const string WaterGradient =
        "<stop offset='0' stop-color='#fff'/><stop offset='.16' stop-color='#8feaea'/><stop offset='.38' stop-color='#3fd0d6'/>"
        + "<stop offset='.48' stop-color='#8feaea'/><stop offset='.54' stop-color='#fff'/>";

    SceneController_SUMM controller = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 6.1f, -12.2f), new(0, 2.35f, 1.2f));
        LightingZone.Lighting = LightingPresets.Noon;
        SetSoundscape(tune: null, ambience: "beach");
        controller = AddController<SceneController_SUMM>();
        AddLandscape();
        AddSea();
        Add(Toy.Sun(), new(7.2f, 4.1f, 16), scale: 1.6f).AddTapResponse(sound: "sfx_default_harp_gliss_short");
        AddKeyboard();
        AddInstruments();
        AddDecorations();
    }

    void AddLandscape()
    {
        Add(new LandBackdrop(Pattern.Sand(new(0xFBF0DA)), Skyline.Sea(new(0x3FD0D6), new(0x8FD8B8))) { BackZ = (ShoreZ + 1) / ToyScale });
        Add(SplashPrefabs.Splashes);
    }

    void AddSea()
    {
        // The sea is above the ground, or the sand would hide its waves.
        var sea = Add("Sea", new(0, 1, ShoreZ)).AddWaterSection(new(SeaWidth, 2), WaterGradient);
        sea.idleWaveHeight = .5f;
        sea.idleWaveLength = 4;
        var splasher = sea.Add<TapWaterSplasher>(splasher =>
        {
            splasher.proceduralWater = sea;
            splasher.aSource = Add<SoundSource>(name: "Sea sounds");
        });
        AddSeaTouchArea(splasher);
    }

    void AddSeaTouchArea(TapWaterSplasher splasher)
    {
        var touchArea = Add("Sea touch area", new(0, 1, ShoreZ));
        touchArea.AddTouchArea(new Vector3(SeaWidth, 3, .4f));
        touchArea.Add<PointerRelay>().Down = splasher.OnFacePointerDown;
        touchArea.Add<SwipeSurface>();
    }

    void AddKeyboard()
    {
        var keyboard = Add("Keyboard", new(0, 1.05f, KeyboardZ), new(-10, 0, 0));
        keyboard.AddPart("Frame", BeachToys.KeyboardFrame);
        var home = AddAttachPoint<AttachPoint>("Mirel attach point", new(4.5f, .56f, BandZ), isSeat: false);
        var mirel = AddMirel(home);
        var selector = keyboard.Add<SUMM_Instrument_Selector>();
        controller.Instrument_Selector = selector;
        selector.keys = [.. SFX.NoteNames.Select((note, i) => AddKey(keyboard, i, note, home))];
        mirel.AddAttachPoints([home, .. selector.keys.Select(static key => key.attachPoint)]);
    }

    Tottle_SOSU AddMirel(AttachPoint home)
    {
        var mirel = AddFigure<Tottle_SOSU>(Characters.Islander, home.Transform.Position, scale: 1.32f);
        controller.Mirel = mirel;
        home.attachedItem = mirel;
        // When Mirel falls off the keyboard, she sinks into the sand a little. A key then sends her home.
        mirel.groundLevel = -.05f;
        return mirel;
    }

    /// <summary>Adds a key to the giant keyboard, with an attach point for the figure Mirel.</summary>
    /// <param name="home">Attach point beside the keyboard that Mirel returns to.</param>
    Key AddKey(SceneObject keyboard, int index, string note, AttachPoint home)
    {
        var root = keyboard.AddChild($"Key {index + 1}", new(BeachToys.GetKeyX(index), 0, 0));
        var bar = root.AddPart("Bar", BeachToys.CreateKey(index));
        var attachPoint = AddAttachPoint<AttachPoint>("Place", new(0, 0, .1f), isSeat: false, parent: bar.Transform);
        attachPoint.Transform.Rotation = MobbiTottle.FacingCamera;
        // The distance is larger than usual, so that Mirel stays on the keys when the player drags her below them.
        attachPoint.snapDistance = .35f;
        root.AddTouchArea(new Vector3(BeachToys.KeySpacing, .5f, BeachToys.GetKeyLength(index)), new(0, -.15f, 0));
        return root.Add<Key>(key =>
        {
            key.instrument = controller.Instrument_Selector;
            key.keyId = index + 1;
            key.keyName = note;
            key.keyTransform = bar.Transform;
            key.attachPoint = attachPoint;
            key.originalAttachPoint = home;
            key.Mirel = controller.Mirel;
            var input = root.Add<MobbiTouchInput>();
            input.isLongPressable = false;
            input.OnTouchOrLenientTap += key.HandleTouch;
        });
    }

    void AddInstruments()
    {
        controller.Instrument_Selector.instrument =
        [
            AddInstrument(KeyMode.xylophone, "Xylophone", new(-4.4f, 0, BandZ), Palette.Blossom, BeachToys.DrawXylophone),
            AddInstrument(KeyMode.steeldrum, "Steel drum", new(-1.5f, 0, BandZ + .5f), Palette.Honey, BeachToys.DrawSteelDrum),
            AddInstrument(KeyMode.pipes, "Pipes", new(1.5f, 0, BandZ), Palette.Sky, BeachToys.DrawPipes),
        ];
    }

    Instrument AddInstrument(KeyMode mode, string name, Vector3 position, Colour standColour, Action<MeshBuilder> draw)
    {
        var stand = Add(name, position, default, scale: 1.25f);
        stand.AddRenderer(BeachToys.CreateStand(standColour, draw));
        stand.AddTouchArea(new Vector3(2.2f, 2.4f, 1.8f), new(0, 1.2f, 0));
        return stand.Add<Instrument>(instrument =>
        {
            instrument.selector = controller.Instrument_Selector;
            instrument.id = (int)mode;
            instrument.input = stand.Add<MobbiTouchInput>();
            instrument.input.isLongPressable = false;
            instrument.input.OnTouchOrLenientTap += instrument.OnTap;
        });
    }

    void AddDecorations()
    {
        Add("Mirel's drum", new(4.5f, 0, BandZ)).AddRenderer(BeachToys.CreateStand(Palette.Poppy, static _ => { }));
        Add(Toy.Palm(), new(-7.4f, 0, 8), scale: 1.5f).AddTapResponse(sound: "sfx_sosu_tree_palm_rustle_tap");
        Add(Toy.Animal("crab"), new(7, 0, 6), yaw: 205, scale: 1.1f).AddTapResponse(sound: "crab_click", movement: "Jump");
    }
}

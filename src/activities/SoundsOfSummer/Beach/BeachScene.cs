using Mobbi.VyxWater;

namespace Mobbi.SoundsOfSummer;

/// <summary>White sand at noon, a strip of turquoise sea, and a keyboard that one can walk on.</summary>
sealed class BeachScene : SubScene
{
    const float KeyboardZ = .05f;
    const float ShoreZ = 13;
    const float BandZ = 4.4f;

    static readonly string[] notes = ["C", "D", "E", "F", "G", "A", "B", "C"];

    SceneController_SUMM beach = null!;

    public override float ToySize => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 6.1f, -12.2f), new(0, 2.35f, 1.2f));
        LightingZone.Lighting = LightingPresets.Noon;
        SetSoundscape(null, around: "beach");
        beach = AddController<SceneController_SUMM>();
        Land();
        Keys();
        AddInstruments();
        AddFriends();
    }

    void Land()
    {
        Add(new LandBackdrop(Pattern.Sand(new(0xFBF0DA)), Skyline.Sea(new(0x3FD0D6), new(0x8FD8B8))) { Back = (ShoreZ + 1) / ToySize });
        Add(WaterEffects.Splashes);
        // Lower, the sand would hide how it rolls.
        var sea = Add("Sea", new(0, 1, ShoreZ)).WithWaterSection(new(44, 2),
            "<stop offset='0' stop-color='#fff'/><stop offset='.16' stop-color='#8feaea'/><stop offset='.38' stop-color='#3fd0d6'/>"
            // It runs out on the sand.
            + "<stop offset='.48' stop-color='#8feaea'/><stop offset='.54' stop-color='#fff'/>");
        sea.idleWaveHeight = .5f;
        sea.idleWaveLength = 4;
        var taps = sea.Add<TapWaterSplasher>(taps => (taps.proceduralWater, taps.aSource) = (sea, sea.Add<SoundSource>()));
        var surface = Add("Where the sea is touched", new(0, 1, ShoreZ));
        surface.Touchable(new Vector3(44, 3, .4f));
        surface.Add<PointerRelay>().Down = taps.OnFacePointerDown;
        surface.Add<SwipeSurface>();
        Add(Toy.Sun(), new(7.2f, 4.1f, 16), scale: 1.6f).WithTapResponse("sfx_default_harp_gliss_short");
    }

    void Keys()
    {
        var board = Add("Keyboard", new(0, 1.05f, KeyboardZ), new(-10, 0, 0));
        board.AddPart("Frame", BeachToys.Frame);
        var home = Seat<AttachPoint>("Mirel's place", new(4.5f, .56f, BandZ), isSeat: false);
        var mirel = beach.Mirel = AddFigure<Tottle_SOSU>(Characters.Islander, home.Transform.Position, scale: 1.32f);
        home.attachedItem = mirel;
        // Whoever falls beside the keys sinks in the sand a little, which is low enough to be sent home.
        mirel.groundLevel = -.05f;
        var selector = beach.Instrument_Selector = board.Add<SUMM_Instrument_Selector>();
        selector.keys = [.. notes.Select((note, i) =>
        {
            var key = board.AddChild($"Key {i + 1}", new((i - 3.5f) * BeachToys.KeySpacing, 0, 0));
            var bar = key.AddPart("Bar", BeachToys.Bar(i));
            var attachPoint = Seat<AttachPoint>("Place", new(0, 0, .1f), isSeat: false, parent: bar.Transform);
            attachPoint.Transform.Rotation = MobbiTottle.FacingCamera;
            // A finger has her by the middle, and the keys are high.
            attachPoint.snapDistance = .2f;
            key.Touchable(new Vector3(BeachToys.KeySpacing, .5f, BeachToys.LengthOf(i)), new(0, -.15f, 0));
            return key.Add<Key>(it =>
            {
                it.instrument = selector;
                it.keyId = i + 1;
                it.keyName = note;
                it.keyTransform = bar.Transform;
                it.attachPoint = attachPoint;
                it.originalAttachPoint = home;
                it.Mirel = mirel;
                var input = key.Add<MobbiTouchInput>();
                input.isLongPressable = false;
                input.OnPlainTouch += it.PlaySounds;
            });
        })];
        mirel.AddAttachPoints([home, .. selector.keys.Select(static key => key.attachPoint)]);
    }

    void AddInstruments()
    {
        (string Name, float X, float Z, Colour Colour, Action<MeshBuilder> Draw)[] stands =
        [
            ("Xylophone", -4.4f, BandZ, Palette.Blossom, BeachToys.AddXylophone),
            ("Steel drum", -1.5f, BandZ + .5f, Palette.Honey, BeachToys.AddSteelDrum),
            ("Pipes", 1.5f, BandZ, Palette.Sky, BeachToys.AddPipes),
        ];
        beach.Instrument_Selector.instrument = [.. stands.Select((stand, id) =>
        {
            var sceneObject = Add(stand.Name, new(stand.X, 0, stand.Z), default, 1.25f);
            sceneObject.AddRenderer(BeachToys.Stand(stand.Colour, stand.Draw));
            sceneObject.Touchable(new Vector3(2.2f, 2.4f, 1.8f), new(0, 1.2f, 0));
            return sceneObject.Add<Instrument>(it =>
            {
                it.selector = beach.Instrument_Selector;
                it.id = id;
                it.input = sceneObject.Add<MobbiTouchInput>();
                it.input.isLongPressable = false;
                it.input.OnPlainTouch += it.OnTap;
            });
        })];
    }

    void AddFriends()
    {
        Add("Mirel's drum", new(4.5f, 0, BandZ)).AddRenderer(BeachToys.Stand(Palette.Poppy, static _ => { }));
        Add(Toy.Palm(), new(-7.4f, 0, 8), scale: 1.5f).WithTapResponse("sfx_sosu_tree_palm_rustle_tap");
        Add(Toy.Animal("crab"), new(7, 0, 6), 205, 1.1f).WithTapResponse("crab_click", "Jump");
    }
}

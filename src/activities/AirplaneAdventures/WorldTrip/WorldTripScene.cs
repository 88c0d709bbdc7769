using Toybox.Toys.Effects;
using Toybox.Toys.Sounds;
using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Scene of the world trip, with the plane, the three locations that it visits, and the sky between them.</summary>
sealed class WorldTripScene : SubScene
{
    public override float ToyScale => .5f;

    protected override void Build()
    {
        ViewSettings.cameraRef.LocalPosition = new(0, 4.3f, -11);
        ViewSettings.gyroPivotRef.LocalPosition = new(0, 2.05f, 2);
        ViewSettings.fourToThreeScreenCamOffset = 3.6f;

        var game = AddController<WW_Controller>();
        game.stage = LightingZone;
        game.greetPlanePoint = Add("Greeting point", new(0, 1.5f, -2.5f)).Transform;
        game.audioAsset = CreateSoundBank();
        game.airplane = AddPlane(game);
        game.flyingCamera = AddSky();

        var locations = new WorldTripLocations(this, game);
        game.china = locations.AddChina();
        game.island = locations.AddIsland();
        game.antarctica = locations.AddAntarctica();
        game.locations = [game.china, game.island, game.antarctica];
        locations.CharacterBuilder.AddCrew();
        game.voAudioAsset = CreateVoiceBank(locations.CharacterBuilder.VoiceIds);
    }

    SoundBank CreateSoundBank()
    {
        return new SoundBank(this, AirplaneSounds.Book)
            .WithIds(GetEffectIds())
            .WithIds(nameof(AudioId.PenguinSlide), nameof(AudioId.Buttslide))
            .Map(nameof(AudioId.ChinaMusicLoop), sound: "mus_bamboo_loop").MapLoop(nameof(AudioId.ChinaAmbient))
            .Map(nameof(AudioId.IslandMusicLoop), sound: "mus_lagoon_loop").MapLoop(nameof(AudioId.IslandAmbient))
            .Map(nameof(AudioId.AntarcticaMusicLoop), sound: "mus_floes_loop").MapLoop(nameof(AudioId.AntarcticaAmbient));
    }

    // Returns the sounds of the plane and the locations, which come before the voices.
    static string[] GetEffectIds()
    {
        var ids = Enum.GetValues<AudioId>().Where(static id => id is >= AudioId.Big_Plane_Engine_Idle_Loop and < AudioId.Hello_Generic);
        return [.. ids.Select(static id => id.ToString())];
    }

    SoundBank CreateVoiceBank(IEnumerable<AudioId> voiceIds) => new SoundBank(this, AirplaneSounds.Book, name: "Voices")
        .WithIds(voiceIds.Select(static id => id.ToString()))
        .Map(nameof(AudioId.Animal_OT_Generic), sound: "monkey");

    WW_Airplane AddPlane(WW_Controller game)
    {
        var root = Add(TouringPlane.Toy, new(0, 0, 3.2f)).MakeCollidersTriggers();
        var plane = root.Add<WW_Airplane>();
        plane.game = game;
        plane.animator = root.Require<Animator>();
        plane.animationEvents = root.Add<WW_AnimationEvents>();
        plane.lid = PlaneParts.AddLid(root, openAngle: 61, out var lidFrame);
        lidFrame.Colour = Palette.Poppy;
        plane.seatPegs = PlaneParts.AddSeats(root);
        plane.exteriorPegs =
            [root.AddPeg("Wing peg", new(2.5f, 1.6f, -3), yaw: 205), root.AddPeg("Tail peg", new(3.9f, 3.6f, 0), yaw: 215)];
        plane.luggagePegs = [root.AddPeg("Luggage peg", new(-5.1f, 3.5f, 0))];
        plane.propeller = root.AddChild("Propeller", new(-5.95f, 2.1f, 0), new(0, 90, 0), scale: 1.55f)
            .AddRenderer(FlyingModels.Propeller).Transform;
        plane.rainbowBoost = root.AddChild("Rainbow", new(6.4f, 3, 0), new(0, 180, 0)).Add<RainbowTrail>();
        plane.rainbowBoost.length = 15;
        plane.rainbowBoost.width = 2.4f;
        root.Add<Audio_BigPlaneEngine>().game = game;
        root.AddTapHandler(plane.LidTapped);
        return plane;
    }

    Transform AddSky()
    {
        const float TileWidth = 44;
        var sky = Add("Sky", new(0, WorldTripAnimators.CruisingHeight, 0));
        sky.IsActive = false;
        var clouds = sky.AddChild("Clouds").Add<ParallaxLayer>();
        clouds.Speed = -7;
        clouds.spriteWidth = TileWidth;
        clouds.backgrounds = clouds.Object.AddTiles(TileWidth, static (tile, _) => AddClouds(tile, TileWidth));
        return sky.Transform;
    }

    // Adds clouds to a tile of the sky, alternately in a layer below the plane and in the background.
    static void AddClouds(ParallaxingElement tile, float tileWidth)
    {
        const int Count = 22;
        for (int i = 0; i < Count; i++)
        {
            bool isBelowPlane = i % 2 == 0;
            float x = (i - 11) * tileWidth / Count;
            float y = isBelowPlane ? -3.2f - i % 3 * .5f : i * 5 % 13 - 1;
            float z = isBelowPlane ? 6 + i % 5 : 12 + i * 3 % 8;
            var model = i % 3 == 0 ? FlyingModels.SmallCloud : FlyingModels.Cloud;
            tile.Object.AddChild("Cloud", new(x, y, z), scale: isBelowPlane ? 1.4f : .75f).AddRenderer(model, RenderRole.Backdrop);
        }
    }
}

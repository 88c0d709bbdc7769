using Toybox.Toys.Sounds;
using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>World trip scene, with the plane, the three locations it visits, and the sky between them.</summary>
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
        game.airplane = this.AddTouringPlane(game);
        game.flyingCamera = this.AddFlightSky();

        var characters = new WorldTripCharacters(this, game);
        game.china = this.AddChina(characters);
        game.china_foodbox = game.china.AddChineseFood();
        game.island = this.AddIsland(characters);
        game.island_foodbox = game.island.AddIslandFood();
        game.antarctica = this.AddAntarctica(characters);
        game.locations = [game.china, game.island, game.antarctica];
        characters.AddCrew();
        game.voAudioAsset = CreateVoiceBank(characters.VoiceIds);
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
}

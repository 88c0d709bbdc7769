using Toybox.Toys.Sounds;
using AudioId = Mobbi.AirplaneAdventures.LoadsOfLuggageController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Luggage scene: a baggage hall at night, in shades of blue that make the coloured luggage and carts stand out.</summary>
sealed class LuggageScene : SubScene
{
    /// <summary>Y coordinate of the baggage hall floor.</summary>
    public const float FloorY = Luggage.baseShadowHeight;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        SetUpView();
        var game = AddGame();
        this.AddHall();
        game.flag = this.AddFlag();
        game.conveyorBelt = this.AddBelt(game);
        this.AddTrain(game);
        game.cartDriver = this.AddDriver(game);
        game.secondaryAdult = this.AddSecondaryAdult(game);
        this.AddEffects(game);
    }

    void SetUpView()
    {
        // The light is only slightly warm, so that yellow can be distinguished from white.
        LightingZone.Lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Night) with
        {
            SunLight = new(.98f, .92f, .8f), SkyLight = new(.46f, .48f, .58f), Vignette = .3f,
        };
        // The camera is far away, so that luggage looks almost as large on the belt as in the carts.
        ViewSettings.cameraRef.LocalPosition = new(0, 6.6f, -20);
        ViewSettings.gyroPivotRef.LocalPosition = new(0, 2.05f, 1);
        ViewSettings.overrideFOV = 18.5f;
        ViewSettings.fourToThreeScreenCamOffset = 6;
        ViewSettings.musicLoop = AirplaneSounds.Book.GetClip("mus_cargo_loop");
        ViewSettings.ambientLoop = AirplaneSounds.Book.GetClip("ambience_hangar_loop");
    }

    LoadsOfLuggageController AddGame()
    {
        var game = AddController<LoadsOfLuggageController>(new(0, 0, -.8f));
        game.audioAsset = new SoundBank(this, AirplaneSounds.Book).WithIds<AudioId>();
        game.voAudioAsset = CreateVoiceBank();
        game.aSource = game.Object.Add<SoundSource>();
        game.levelCartAmount = [1, 2, 2, 2, 3, 3, 3, 4, 4, 4];
        game.levelLuggageAmount = [4, 6, 7, 8, 8, 9, 10, 11, 12, 12];
        game.levelIncorrectLuggageAmount = [0, 0, 1, 1, 1, 2, 2, 2, 3, 3];
        game.levelConveyorBeltSpeed = [0, 0, 0, 1, 1, 1, 1, 2, 2, 2];
        return game;
    }

    SoundBank CreateVoiceBank() => new SoundBank(this, AirplaneSounds.Book, name: "Voices")
        .WithIds("MVO_Celebrate", "FVO_Celebrate", "FVO_Laugh", "FVO_Disappointed")
        .Map("Hello_Generic", sound: "MVO_Hello")
        .Map("Celebrate_Long_Generic", sound: "MVO_Woohoo")
        .Map("VO_Animal", sound: "puppy_bark")
        .Map("VO_Cat", sound: "cat_meow")
        .Map("VO_Pig", sound: "pig_oink")
        .Map("VO_Penguin", sound: "penguin");
}

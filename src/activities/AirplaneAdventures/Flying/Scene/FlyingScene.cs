using Toybox.Toys.Sounds;
using AudioId = Mobbi.AirplaneAdventures.FH_SceneController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Flying scene: a side view of fields at sunrise, with land, clouds and stars that scroll past the plane.</summary>
sealed class FlyingScene : SubScene
{
    protected override void Build()
    {
        SetUpView();
        var game = AddGame();
        this.AddPlane(game);
        AddSkyTouchArea(game.airplane);
        this.AddLand(game);
        this.AddClouds(game);
        this.AddCloudAnimals(game);
        this.AddMoon(game.airplane);
        this.AddIncidentals(game);
        AddOverlay(game);
        AddCameraFollow(game);
    }

    void SetUpView()
    {
        LightingZone.Lighting = LightingPresets.HighSky with
        {
            FogRange = new(24, 110), SkyBottomOffset = .3f, GroundLight = new(.38f, .36f, .28f), LightShafts = .08f,
        };
        LightingZone.ShadowBounds = new(new(-22, -1, -12), new(22, 13, 36));
        ViewSettings.cameraRef.LocalPosition = new(0, 8.5f, -36);
        ViewSettings.gyroPivotRef.LocalPosition = new(0, 4.1f, 10);
        ViewSettings.overrideFOV = 23;
        ViewSettings.musicLoop = Sound.GetClip("mus_flight_loop");
        ViewSettings.ambientLoop = AirplaneSounds.Book.GetClip("ambience_slipstream_loop");
    }

    FH_SceneController AddGame()
    {
        var game = AddController<FH_SceneController>();
        string[] ids = Enum.GetNames<AudioId>();
        game.audioAsset = new SoundBank(this, AirplaneSounds.Book).WithIds(ids.Where(static id => !IsVoice(id)));
        game.voAudioAsset = new SoundBank(this, AirplaneSounds.Book, name: "Voices").WithIds(ids.Where(IsVoice));
        game.minCloudPoint = Add("Left wrap point", new(-ScrollingClouds.WrapX, 0, 0)).Transform;
        game.maxCloudPoint = Add("Right wrap point", new(ScrollingClouds.WrapX, 0, 0)).Transform;
        game.centerCloudPoint = Add("Middle").Transform;
        game.confettiParticleC = Add(ParticleEffect.Confetti, new(0, 0, 3)).Require<ParticleSystem>();
        return game;
    }

    static bool IsVoice(string id) => id.Contains("VO_") || id.EndsWith("_Generic") || id == nameof(AudioId.Celebration);

    void AddSkyTouchArea(Airplane plane)
    {
        // Only the collider of the sky is far away, so that taps on the sky are as loud as all other taps.
        var sky = Add("Sky", new(0, 10, 0));
        sky.AddTouchArea(new(200, 160, 1), new(0, 0, 100));
        sky.AddSteering(plane);
    }

    // Adds the star counter and the panel for the choice of the plane and the pilot.
    void AddOverlay(FH_SceneController game)
    {
        var canvas = AddCanvas("Flight overlay", new(2048, 1536)).Rect;
        game.starController = new StarCounterBuilder(this, game).AddStarCounter(canvas);
        this.AddStarCloud(game.starController);
        new SelectionPanelBuilder(this, game).AddPanel(canvas);
    }

    void AddCameraFollow(FH_SceneController game)
    {
        game.cameraFollow = Add<CameraFollow>();
        game.cameraFollow.airplaneTarget = game.airplane;
        game.cameraFollow.starController = game.starController;
    }
}

using Toybox.Toys.Sounds;
using AudioId = Mobbi.AirplaneAdventures.AtTheAirportController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Airport scene: a terminal with a toilet, an X-ray machine, three seats and a conveyor belt, and an airliner outside.</summary>
sealed class AirportScene : SubScene
{
    /// <summary>Z coordinate of the airport's conveyor belt and of all objects while they are dragged.</summary>
    public const float FrontZ = -.7f;

    /// <summary>Z coordinate of the terminal's back wall.</summary>
    public const float WallZ = 4.2f;

    /// <summary>Scale of the airport visitors, and of the seats, cabins and plane they use.</summary>
    public const float VisitorScale = 1.15f;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        SetUpView();
        var airport = AddAirportController();
        this.AddTerminal();
        this.AddAirfield(ViewSettings);
        AddStations(airport);
        airport.conveyorBelt = this.AddConveyorBelt(airport);
        AddPrefabs(airport);
        this.AddAirliner(airport);
    }

    void SetUpView()
    {
        LightingZone.Lighting = LightingPresets.Day with
        {
            SkyBottomOffset = .42f, FogRange = new(16, 110), GroundLight = new(.3f, .33f, .3f), Vignette = .12f,
        };
        LightingZone.ShadowBounds = new(new(-20, -1, -8), new(20, 13, 26));
        ViewSettings.cameraRef.LocalPosition = new(.05f, 5.3f, -9);
        ViewSettings.gyroPivotRef.LocalPosition = new(.05f, 1.65f, 3);
        ViewSettings.overrideFOV = 37;
        ViewSettings.fourToThreeScreenCamOffset = 3.6f;
        ViewSettings.musicLoop = AirplaneSounds.Book.GetClip("mus_takeoff_loop");
        ViewSettings.ambientLoop = AirplaneSounds.Book.GetClip("ambience_terminal_loop");
    }

    AtTheAirportController AddAirportController()
    {
        var airport = AddController<AtTheAirportController>();
        airport.audioAsset = new SoundBank(this, AirplaneSounds.Book).WithIds<AudioId>().WithIds("Jump_Generic")
            .Map(nameof(AudioId.XRay_On), sound: "scan_on").MapLoop(nameof(AudioId.XRay_Loop), sound: "scan");
        airport.voAudioAsset = new SoundBank(this, AirplaneSounds.Book, name: "Voices").WithIds(nameof(AudioId.RandomFart))
            .WithIds(AirplaneSounds.GetIdsInAllVoices("Gazzle", "Freak", "KnockDown", "Celebrate", "Laugh", "Sing", "LooseBalance",
                "Scream", "NeedToPee"));
        airport.aSourceOther = airport.Object.Add<SoundSource>();
        return airport;
    }

    void AddStations(AtTheAirportController airport)
    {
        airport.gateSpawnStation = this.OpenToVisitors(Add<Station>(name: "Gate"), new(-9.8f, 0, .7f));
        airport.planeBoardingStation = this.OpenToVisitors(Add<Station>(name: "Boarding"), new(.9f, 0, 3.4f), yaw: 0);
        airport.gateArriveStation = this.AddWaitingArea();
        airport.toiletStation = this.AddToilet(airport);
        airport.xRayStation = this.AddXRay(airport);
        airport.seatStations = [this.AddWaitingSeat(3.1f), this.AddWaitingSeat(4.3f), this.AddWaitingSeat(5.5f)];
    }

    // Adds the prefabs of the visitors, suitcases and airliners that are copied during play.
    void AddPrefabs(AtTheAirportController airport)
    {
        Appearance[] appearances =
        [
            Characters.Amara, Characters.Leo, Characters.Grandmother, Characters.Singh, Characters.Zuri, Characters.Explorer,
            Characters.Layla, Characters.Grandfather,
        ];
        airport.adultVisitorsPrefabs = Array.ConvertAll(appearances, appearance => this.AddVisitorPrefab(appearance, airport));
        airport.suitcasePrefab = this.AddSuitcasePrefab(airport);
        var planePrefab = this.AddAirliner(airport);
        planePrefab.IsActive = false;
        airport.planesPrefabs = [planePrefab];
        airport.planeTopTextures = [Palette.Honey, Palette.Plum, Palette.Leaf, Palette.Carrot, Palette.Poppy];
    }
}

namespace Mobbi.RacingCars;

/// <summary>Sub-scene of the award ceremony, with a podium in the spotlight, a trophy and spectators.</summary>
sealed class PodiumScene : RacingSubScene
{
    static readonly (float X, float Z)[] fanPositions = [(-5.1f, .4f), (-4.2f, 1.9f), (4.6f, 4), (6.7f, 3.9f), (.1f, -2.7f)];

    SceneController_TRPY party = null!;

    protected override void Build()
    {
        SetUpLighting();
        LookFrom(new(0, 4.1f, -11.8f), new(0, 1.75f, 1));
        // The music comes from the radio.
        SetSoundscape(tune: null, ambience: "fair");
        party = AddController<SceneController_TRPY>();
        party.timeOutPeriod = 14;
        this.AddStage();
        party.podiumPoints = this.AddPodium();
        new CeremonyCars(this, party).AddAll();
        AddFans();
        AddTrophy();
        var discoBall = this.AddDiscoBall();
        Add(Toy.Speaker(Palette.Night), new(-5.5f, 0, 3.3f), yaw: -20, scale: 1.2f).AddTapResponse(sound: "drum");
        party.radio = this.AddRadio(discoBall);
        this.AddBalloons();
        party.photoEffect = this.AddToyCamera(AddCanvas("Photos", new(1280, 720), distance: 2.5f), party);
        party.confettiCelebration = AddConfettiCannons();
    }

    void SetUpLighting() => LightingZone.Lighting = LightingPresets.Night with
    {
        SunDirection = Vector3.Normalize(new(-.2f, .9f, -.75f)),
        SunLight = new(.98f, .84f, .72f),
        SkyLight = new(.3f, .24f, .5f),
        SideLight = new(.34f, .26f, .48f),
        GroundLight = new(.26f, .17f, .26f),
        FogRange = new(40, 90),
        Vignette = .4f,
    };

    void AddFans()
    {
        party.brickHeads = new BrickHead[fanPositions.Length];
        for (int i = 0; i < fanPositions.Length; i++)
        {
            var (x, z) = fanPositions[i];
            var design = HeadPrefabs.Fans[(i + 1) % HeadPrefabs.Fans.Count];
            party.brickHeads[i] = AddFan(design, new(x, 0, z));
        }
    }

    BrickHead AddFan(HeadPrefab design, Vector3 position) =>
        HeadPrefab.AddBrickHead(Add(design, position, scale: 1.2f), fan =>
        {
            fan.walkTarget = position;
            fan.draggingPlane = position;
        });

    void AddTrophy()
    {
        Add(CeremonyProps.Column, new(-.95f, 0, -2.2f)).AddTapResponse(sound: "sfx_bell");
        var columnTop = AddMarker("Top of the column", new(-.95f, .7f, -2.2f), yaw: 0).Add<AttachPoint>();
        party.trophy = Add(Toy.Trophy(), columnTop.Transform.Position, scale: 1.35f).Add<BaseProp>(trophy =>
        {
            trophy.draggingPlane = new(0, 0, -3.5f);
            trophy.attachPoints = [.. party.trophyPoints, columnTop];
        });
        columnTop.attachedItem = party.trophy;
    }
}

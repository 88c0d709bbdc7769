namespace Mobbi.RacingCars;

/// <summary>Award ceremony sub-scene, with a spotlit podium, a trophy and spectators.</summary>
sealed class PodiumScene : RacingSubScene
{
    static readonly (float X, float Z)[] spectatorPositions = [(-5.1f, .4f), (-4.2f, 1.9f), (4.6f, 4), (6.6f, 2.9f), (.2f, -2.7f)];

    SceneController_TRPY ceremony = null!;

    protected override void Build()
    {
        SetUpLighting();
        LookFrom(new(0, 4.1f, -11.8f), new(0, 1.75f, 1));
        // The music comes from the radio.
        SetSoundscape(tune: null, ambience: "fair");
        ceremony = AddController<SceneController_TRPY>();
        ceremony.timeOutPeriod = 14;
        this.AddStage();
        ceremony.podiumPoints = this.AddPodium();
        new CeremonyCars(this, ceremony).AddCars();
        AddSpectators();
        AddTrophy();
        var discoBall = this.AddDiscoBall();
        Add(Toy.Speaker(Palette.Night), new(-5.5f, 0, 3.3f), yaw: -20, scale: 1.2f).AddTapResponse(sound: "drum");
        ceremony.radio = this.AddRadio(discoBall);
        this.AddBalloons();
        ceremony.photoEffect = this.AddToyCamera(AddCanvas("Photos", new(1280, 720), distance: 2.5f), ceremony);
        ceremony.confettiCelebration = AddConfettiCannons();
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

    void AddSpectators()
    {
        ceremony.brickHeads = new BrickHead[spectatorPositions.Length];
        for (int i = 0; i < spectatorPositions.Length; i++)
        {
            var (x, z) = spectatorPositions[i];
            var prefab = HeadPrefabs.Spectators[(i + 1) % HeadPrefabs.Spectators.Count];
            ceremony.brickHeads[i] = AddSpectator(prefab, new(x, 0, z));
        }
    }

    BrickHead AddSpectator(HeadPrefab prefab, Vector3 position) =>
        HeadPrefab.AddBrickHead(Add(prefab, position, scale: 1.2f), spectator =>
        {
            spectator.walkTarget = position;
            spectator.draggingPlane = position;
        });

    void AddTrophy()
    {
        Add(CeremonyProps.Column, new(-.95f, 0, -2.2f)).AddTapResponse(sound: "sfx_bell");
        var columnTop = AddMarker("Top of the column", new(-.95f, .7f, -2.2f), yaw: 0).Add<AttachPoint>();
        ceremony.trophy = Add(Toy.Trophy(), columnTop.Transform.Position, scale: 1.35f).Add<BaseProp>(trophy =>
        {
            trophy.draggingPlane = new(0, 0, -3.5f);
            trophy.attachPoints = [.. ceremony.trophyPoints, columnTop];
        });
        columnTop.attachedItem = ceremony.trophy;
    }
}

namespace Mobbi.NumberTrain;

/// <summary>
/// Adds the landscape along the track. Each station has its own section, with a river and a hill between sections. The first and last
/// sections are repeated at the opposite ends, to hide the train's jump around the loop.
/// </summary>
static class Land
{
    /// <summary>Distance between two stations, in world units.</summary>
    public const float StationSpacing = 50;

    /// <summary>Number of track pieces between two stations.</summary>
    const int TracksPerStation = 2;

    /// <summary>Number of extra track pieces beyond each end of the loop.</summary>
    const int SpareTracks = 2;

    /// <summary>Width of a station's section, in toy units.</summary>
    const float LandWidth = 100;

    /// <summary>Z coordinate of the front edge of the ground, in toy units.</summary>
    const float FrontZ = -30;

    /// <summary>Z coordinate of the back edge of the ground, in toy units.</summary>
    const float BackZ = 17;

    static readonly Colour villageGround = new(0xC4E2A8);
    static readonly Colour harbourGround = new(0xDFD0B0);
    static readonly Colour woodGround = new(0xE4B872);
    static readonly Colour partyGround = new(0x8A6FA6);

    /// <summary>Landscapes of the stations, from left to right.</summary>
    static readonly Landscape[] landscapes =
    [
        new(LightingPresets.Morning,
            Pattern.Grass(villageGround, Palette.Milk),
            Skyline.Hills(new(0xB4DCB0), new(0xA9CFE0)) with { Height = .62f },
            static plants => plants.AddVillagePlants()),
        new(LightingPresets.Noon,
            Pattern.Slabs(harbourGround),
            Skyline.Sea(new(0x7CCBE6), new(0xA8CDBE)) with { Height = .8f },
            static plants => plants.AddHarbourPlants()),
        new(LightingPresets.Golden,
            Pattern.Strewn(woodGround, new(0xD8813C)),
            Skyline.Trees(new(0xE6A65C), new(0xF0CF96)) with { Height = .5f },
            static plants => plants.AddWoodPlants()),
        new(LightingPresets.Sunset with { SkyTop = new(0x54408F), SkyMiddle = new(0xC06AA6), SkyBottom = new(0xFFA98C), Stars = .3f },
            Pattern.Cobbles(partyGround, new(0x9C82B8)),
            Skyline.Town(new(0x7E5FA6), new(0xB07CB4)) with { Height = .55f },
            static plants => plants.AddPartyPlants()),
    ];

    /// <summary>3D model of a group of hills behind a river.</summary>
    static readonly Model hill = BackdropParts.CreateModel(static mesh =>
    {
        mesh.Paint = new Colour(0x8FBFA4).WithGloss(.1f);
        mesh.AddSphere(new(0, -1.5f, 0), new Vector3(13, 9.5f, 4), detail: 12);
        mesh.Paint = new Colour(0xA5CDB0).WithGloss(.1f);
        mesh.AddSphere(new(-9, -1.5f, -1.5f), new Vector3(8, 6, 3), detail: 10);
        mesh.AddSphere(new(10, -1.5f, -1.5f), new Vector3(7, 5, 3), detail: 10);
    });

    /// <summary>Adds the landscapes and the track.</summary>
    /// <param name="stationCount">Number of stations.</param>
    public static void AddLand(this Scene scene, int stationCount)
    {
        // The first and the last section are repetitions of the opposite ends.
        for (int i = -1; i <= stationCount; i++) AddLandscape(scene, landscapes[Utils.Mod(i, stationCount)], i * StationSpacing);
        for (int i = -SpareTracks; i < TracksPerStation * stationCount + SpareTracks; i++)
            scene.Add(Toy.Track(StationSpacing), new((i + .5f) * StationSpacing / TracksPerStation, 0, 0), yaw: 90);
    }

    /// <summary>Adds a tappable object near a station. The object plays a sound when tapped, and figures can pass through it.</summary>
    public static void AddTappable(this Scene scene, Transform ground, Toy toy, Vector3 position, string sound, float yaw = 0,
        float scale = 1) =>
        scene.Add(toy, position, yaw, scale, parent: ground).MakeCollidersTriggers().AddTapResponse(sound);

    static void AddLandscape(Scene scene, Landscape landscape, float x)
    {
        var land = scene.Add("Country", new(x, 0, 0));
        land.Transform.Sizing = Sizing.Toy;
        var zone = land.Add<LightingZone>();
        zone.Lighting = landscape.Light;
        zone.ShadowBounds = new(new(-17, -1, -12), new(17, 13, 10));
        land.AddScaledPrefab(new FloorPanel(landscape.Ground) { Width = LandWidth, FrontZ = FrontZ, BackZ = BackZ });
        foreach (int side in stackalloc[] { -1, 1 })
            land.AddScaledPrefab(landscape.Far with { Width = Skyline.RepeatLength }, new(side * Skyline.RepeatLength / 2, 0, BackZ));
        var river = land.AddChild("River", new(LandWidth / 2, 0, 0));
        river.AddModel("Hill", hill, new(0, 0, BackZ - 1));
        AddRiver(river);
        landscape.AddPlants(new(scene, x));
    }

    static void AddRiver(SceneObject river)
    {
        var water = new FloorPanel(Pattern.Water(new(0x86CFEA))) { Width = 8, FrontZ = FrontZ, BackZ = BackZ, IsSolid = false };
        river.AddScaledPrefab(water, new(0, .04f, 0));
        var bank = new FloorPanel(Pattern.Sand(new(0xEAD9AE))) { Width = 2.4f, FrontZ = FrontZ, BackZ = BackZ, IsSolid = false };
        foreach (int side in stackalloc[] { -1, 1 }) river.AddScaledPrefab(bank, new(side * 4.6f, .07f, 0));
    }

    /// <summary>Appearance of a station's section: lighting, ground, skyline and plants.</summary>
    readonly record struct Landscape(LightingPreset Light, Pattern Ground, Skyline Far, Action<TracksidePlants> AddPlants);
}

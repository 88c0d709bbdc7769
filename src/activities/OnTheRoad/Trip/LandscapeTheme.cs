namespace Mobbi.OnTheRoad;

/// <summary>Theme of a landscape along the road: lighting, ground, sounds and scenery.</summary>
sealed record LandscapeTheme
{
    const string LeavesRustle = "sfx_leaves_rustle";
    const string WoodKnock = "sfx_wood_knock";

    /// <summary>Themes of the three landscapes that the car can drive through.</summary>
    public static LandscapeTheme[] All { get; } =
    [
        new()
        {
            Name = "Desert",
            Lighting = LightingPresets.Day.Mix(LightingPresets.Sunset, .3f) with { Vignette = .2f },
            Ambience = SFX.or_desert_scene_loop,
            Ground = Pattern.Plain(new(0xF2C47C)),
            Skyline = Skyline.Mesas(new(0xE8A070), new(0xF4C49C)),
            NearScenery =
            [
                (Toy.Cactus(), LeavesRustle, 1),
                (Toy.BallCactus(), LeavesRustle, 1),
                (Toy.Stone(new(0xD88850)), "sfx_stone_knock", 1.3f),
            ],
            FarScenery = [(Toy.Mesa(), 1.2f), (Toy.Cactus(), 1.4f)],
            ForegroundToy = Toy.Grass(new(0xC8A050)),
        },
        new()
        {
            Name = "Coast",
            Lighting = LightingPresets.Day,
            Ambience = SFX.or_atmos_beach_loop,
            Ground = Pattern.Plain(new(0xF6E0A8)),
            Skyline = Skyline.Sea(),
            NearScenery =
            [
                (Toy.Palm(), LeavesRustle, .8f),
                (Toy.SandCastle(), WoodKnock, 1),
                (Toy.BeachBall(), SFX.default_spring_01, 1),
            ],
            FarScenery = [(Toy.Palm(), 1.1f), (Toy.BeachHut(), .8f), (Toy.Palm(), .9f)],
            ForegroundToy = Toy.Shell(),
        },
        new()
        {
            Name = "Forest",
            Lighting = LightingPresets.Morning,
            Ambience = SFX.or_park_ambient_loop,
            Ground = Pattern.Plain(new(0x9CCB86)),
            Skyline = Skyline.Firs(new(0x6FAF94), new(0x9CCBB8)),
            NearScenery =
            [
                (Toy.Fir(), LeavesRustle, .7f),
                (Toy.Mushroom(), SFX.default_spring_02, 1.3f),
                (Toy.Stump(), WoodKnock, 1),
            ],
            FarScenery = [(Toy.Fir(), 1.2f), (Toy.Tree(), 1.2f)],
            ForegroundToy = Toy.Tulip(),
        },
    ];

    public required string Name { get; init; }

    public required LightingPreset Lighting { get; init; }

    /// <summary>Name of the landscape's ambient sound.</summary>
    public required string Ambience { get; init; }

    public required Pattern Ground { get; init; }

    public required Skyline Skyline { get; init; }

    /// <summary>Models close to the road, each with the sound it plays when tapped.</summary>
    public required (Toy Toy, string Sound, float Scale)[] NearScenery { get; init; }

    /// <summary>Large models in the distance.</summary>
    public required (Toy Toy, float Scale)[] FarScenery { get; init; }

    /// <summary>Model in the foreground, between the road and the camera.</summary>
    public required Toy ForegroundToy { get; init; }
}

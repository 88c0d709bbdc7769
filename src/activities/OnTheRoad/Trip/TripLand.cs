namespace Mobbi.OnTheRoad;

/// <summary>Scenery of a landscape along the road.</summary>
/// <param name="NearScenery">Toys that grow close to the road, with their tap sounds.</param>
/// <param name="FarScenery">Large toys in the distance.</param>
/// <param name="ForegroundToy">Toy that grows between the road and the camera.</param>
sealed record TripLand(string Name, LightingPreset Lighting, string Ambience, Pattern Ground, Skyline Skyline,
    (Toy Toy, string Sound, float Size)[] NearScenery, (Toy Toy, float Size)[] FarScenery, Toy ForegroundToy)
{
    /// <summary>The three landscapes of the trip.</summary>
    public static TripLand[] All { get; } =
    [
        new("Desert", LightingPresets.Day.Mix(LightingPresets.Sunset, .3f) with { Vignette = .2f }, SFX.or_desert_scene_loop,
            Pattern.Plain(new(0xF2C47C)), Skyline.Mesas(new(0xE8A070), new(0xF4C49C)),
            [(Toy.Cactus(), "sfx_leaves_rustle", 1), (Toy.BallCactus(), "sfx_leaves_rustle", 1),
                (Toy.Stone(new(0xD88850)), "sfx_stone_knock", 1.3f)],
            [(Toy.Mesa(), 1.2f), (Toy.Cactus(), 1.4f)], Toy.Grass(new(0xC8A050))),
        new("Coast", LightingPresets.Day, SFX.or_atmos_beach_loop, Pattern.Plain(new(0xF6E0A8)), Skyline.Sea(),
            [(Toy.Palm(), "sfx_leaves_rustle", .8f), (Toy.SandCastle(), "sfx_wood_knock", 1), (Toy.BeachBall(), SFX.default_spring_01, 1)],
            [(Toy.Palm(), 1.1f), (Toy.BeachHut(), .8f), (Toy.Palm(), .9f)], Toy.Shell()),
        new("Forest", LightingPresets.Morning, SFX.or_park_ambient_loop, Pattern.Plain(new(0x9CCB86)),
            Skyline.Firs(new(0x6FAF94), new(0x9CCBB8)),
            [(Toy.Fir(), "sfx_leaves_rustle", .7f), (Toy.Mushroom(), SFX.default_spring_02, 1.3f), (Toy.Stump(), "sfx_wood_knock", 1)],
            [(Toy.Fir(), 1.2f), (Toy.Tree(), 1.2f)], Toy.Tulip()),
    ];
}

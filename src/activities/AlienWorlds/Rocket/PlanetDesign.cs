namespace Mobbi.SpaceShuttle;

/// <summary>Design of a planet for the rocket to land on, with its scenery and lighting.</summary>
/// <param name="Props">Objects on the ground, with their positions and scales.</param>
/// <param name="Neighbour">Neighbouring planet, visible in the sky.</param>
sealed record PlanetDesign(string Name, LandBackdrop Land, Toy Neighbour, Vector3 NeighbourPosition, float NeighbourSize,
    (Toy Toy, float X, float Z, float Size)[] Props, LightingPreset Lighting)
{
    public static readonly PlanetDesign[] All =
    [
        new("Red desert",
            Land: new(Pattern.Sand(new(0xE08A5C)), Skyline.Mesas(new(0xC8643E), new(0xB0587A))),
            Neighbour: Toy.Planet(new(0xF2B36A), new(0xE87E54)), NeighbourPosition: new(-4.4f, 7.4f, 15), NeighbourSize: 3.4f,
            Props: [(Toy.BallCactus(), X: -6.4f, Z: 3.4f, Size: 1.4f), (Toy.Cactus(), X: 6.9f, Z: 4.6f, Size: 1.6f)],
            Lighting: LightingPresets.Sunset with
            {
                SkyTop = new(0x8A4A86), SkyMiddle = new(0xF08A6A), SkyBottom = new(0xFFD08A),
                FogColour = new(0xF4AE84), FogRange = new(10, 70),
                SunDirection = Vector3.Normalize(new(.45f, .7f, -.7f)), SunLight = new(1.25f, .95f, .7f), SkyGlowPosition = new(.45f, .1f),
                SkyLight = new(.4f, .36f, .5f), SideLight = new(.44f, .36f, .44f),
            }),
        new("Ice world", Land: new(Pattern.Snow(), Skyline.Mountains(new(0xBFE0F8), new(0x8CB4E4))),
            Neighbour: Toy.Planet(new(0xB8A0F0), new(0xDCCBFF), hasRing: false), NeighbourPosition: new(5.4f, 7.6f, 15),
            NeighbourSize: 2.2f, Props: [(Toy.Igloo(), X: -6.9f, Z: 5.6f, Size: 1.1f), (Toy.Fir(), X: 7, Z: 4.4f, Size: 1.4f)],
            Lighting: LightingPresets.Morning with
            {
                SkyTop = new(0x5A8EE0), SkyMiddle = new(0xA4D4F8), SkyBottom = new(0xF0FBFF),
                FogColour = new(0xD8ECFA), FogRange = new(10, 70),
            }),
        new("Lime swamp",
            Land: new(Pattern.Grass(new(0xA8D83C)), Skyline.Hills(new(0x7CC04A), new(0x4FA888))),
            Neighbour: Toy.Planet(new(0xFF9AC8), new(0xFFC8E0)), NeighbourPosition: new(-4.6f, 7.8f, 15), NeighbourSize: 2.2f,
            Props: [(Toy.Mushroom(), X: -6.4f, Z: 3.6f, Size: 2), (Toy.BroadLeaf(), X: 6.8f, Z: 4.2f, Size: 2)],
            Lighting: LightingPresets.Golden with
            {
                SkyTop = new(0x2FA08C), SkyMiddle = new(0x8CDCA0), SkyBottom = new(0xF4F6A8),
                FogColour = new(0xC8E8A0), FogRange = new(10, 70), SkyGlow = new(.2f, .25f, .08f),
            }),
    ];

    /// <summary>Lighting during the rocket's flight between planets.</summary>
    public static readonly LightingPreset Space = LightingPresets.Space with
    {
        SkyTop = new(0x0A0A3A), SkyMiddle = new(0x22187A), SkyBottom = new(0x5A2CB0), SkyGlow = new(.3f, .14f, .5f),
        SkyGlowPosition = new(0, .1f),
        LightShafts = .5f, SkyLight = new(.42f, .4f, .62f), SideLight = new(.42f, .38f, .58f),
    };
}

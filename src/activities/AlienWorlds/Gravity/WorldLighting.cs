namespace Mobbi.SpaceShuttle;

/// <summary>Lighting presets for the worlds of the gravity sub-scene.</summary>
static class WorldLighting
{
    public static readonly LightingPreset Heavy = LightingPresets.Golden with
    {
        SkyTop = new(0xE88A4A), SkyMiddle = new(0xFFC07A), SkyBottom = new(0xFFE6B0), FogColour = new(0xFFD09A), FogRange = new(8, 50),
        SunDirection = Vector3.Normalize(new(-.5f, .8f, -.7f)),
    };

    public static readonly LightingPreset Moon = LightingPresets.Space with
    {
        SkyTop = new(0x060818), SkyMiddle = new(0x10163C), SkyBottom = new(0x28346C), FogColour = new(0x4A5688), FogRange = new(12, 80),
        SkyGlow = default, SunLight = new(1.15f, 1.12f, 1.05f), SkyLight = new(.36f, .4f, .55f), SideLight = new(.36f, .38f, .5f),
        GroundLight = new(.3f, .32f, .4f),
    };

    public static readonly LightingPreset Space = LightingPresets.Space with
    {
        SkyTop = new(0x140C3C), SkyMiddle = new(0x34187A), SkyBottom = new(0x7A3CA8), SkyGlow = new(.3f, .08f, .24f),
        SkyGlowPosition = new(.2f, -.3f), SkyLight = new(.42f, .38f, .6f), SideLight = new(.42f, .36f, .56f),
        GroundLight = new(.42f, .24f, .42f),
    };
}

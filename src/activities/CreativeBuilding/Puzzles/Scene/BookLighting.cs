namespace Mobbi.CreativeBuilding;

/// <summary>Lighting presets for the puzzle pages, bright enough to recognise small bricks even at night.</summary>
static class BookLighting
{
    /// <summary>Sunset lighting preset, for the page with the castle.</summary>
    public static readonly LightingPreset Sunset = LightingPresets.Dusk with
    {
        SunLight = new(1.05f, .74f, .52f), SkyLight = new(.36f, .34f, .56f),
        SideLight = new(.40f, .34f, .44f), GroundLight = new(.27f, .21f, .18f),
        SkyTop = new(0x6C6AC0), SkyMiddle = new(0xE79AB0), SkyBottom = new(0xFFD9A0), FogColour = new(0xC99AB8),
    };

    /// <summary>Lighting preset with a turquoise sky, for the page with the dragon.</summary>
    public static readonly LightingPreset Wonder = LightingPresets.Day with
    {
        SkyTop = new(0x4FB8C8), SkyMiddle = new(0xA6E6D8), SkyBottom = new(0xFFF0C8), FogColour = new(0xBFE8DC),
    };

    /// <summary>Returns a brighter version of a night lighting preset, so that bricks keep their colours.</summary>
    public static LightingPreset CreateMoonlit(LightingPreset night) => night with
    {
        SunDirection = LightingPresets.Day.SunDirection,
        SunLight = new(.9f, .85f, .85f),
        SkyLight = new(.34f, .38f, .6f),
        SideLight = new(.34f, .35f, .5f),
    };
}

namespace Toybox;

/// <summary>Lighting presets for daytime, night, indoor, underwater and space scenes.</summary>
public static class LightingPresets
{
    static readonly Vector3 warmLampLight = new(1.25f, .86f, .42f);

    public static readonly LightingPreset Day = new();

    public static readonly LightingPreset Beach = new()
    {
        GroundLight = new(.40f, .33f, .20f),
        SkyTop = new(0x45ADEE),
        SkyMiddle = new(0x8FD8F7),
        SkyBottom = new(0xE9F7F4),
        FogColour = new(0xBFE8F5),
        FogRange = new(14, 170),
    };

    public static readonly LightingPreset Dusk = new()
    {
        SunDirection = Vector3.Normalize(new(-.8f, .5f, -.45f)),
        SunLight = new(.62f, .34f, .26f),
        SkyLight = new(.22f, .23f, .46f),
        SideLight = new(.27f, .22f, .40f),
        GroundLight = new(.15f, .11f, .14f),
        SkyTop = new(0x3A3F86),
        SkyMiddle = new(0xA96BA8),
        SkyBottom = new(0xFFB98A),
        FogColour = new(0x8E6FA8),
        LampLight = new(1.25f, .80f, .34f),
    };

    public static readonly LightingPreset Evening = new()
    {
        SunDirection = Vector3.Normalize(new(-.45f, .8f, -.9f)),
        SunLight = new(.30f, .28f, .36f),
        SkyLight = new(.15f, .18f, .36f),
        SideLight = new(.14f, .16f, .31f),
        GroundLight = new(.22f, .13f, .10f),
        SkyTop = new(0x2C3A72),
        SkyMiddle = new(0x3A4A86),
        SkyBottom = new(0x4A5A98),
        FogColour = new(0x4A5A98),
        FogRange = new(30, 90),
        LampLight = warmLampLight,
    };

    /// <summary>Sunrise in pink and gold, with long shadows from the left.</summary>
    public static readonly LightingPreset Dawn = new()
    {
        SunDirection = Vector3.Normalize(new(-.85f, .5f, -.55f)),
        SunLight = new(1.2f, .82f, .56f),
        SkyLight = new(.42f, .4f, .56f),
        SideLight = new(.46f, .38f, .46f),
        GroundLight = new(.32f, .22f, .16f),
        SkyTop = new(0x8FB4EC),
        SkyMiddle = new(0xFFBFC0),
        SkyBottom = new(0xFFE2A8),
        FogColour = new(0xFAC9B8),
        FogRange = new(10, 60),
        SkyBottomOffset = .2f,
        SkyGlow = new(.6f, .42f, .16f),
        SkyGlowPosition = new(-.45f, .1f),
        LightShafts = .14f,
        Vignette = .15f,
    };

    /// <summary>Pale morning light under a lilac sky.</summary>
    public static readonly LightingPreset Morning = new()
    {
        SunDirection = Vector3.Normalize(new(-.7f, .68f, -.7f)),
        SunLight = new(1.08f, .98f, .84f),
        SkyLight = new(.46f, .48f, .66f),
        SideLight = new(.44f, .42f, .52f),
        GroundLight = new(.3f, .27f, .2f),
        SkyTop = new(0xA5A8F0),
        SkyMiddle = new(0xDCCBF6),
        SkyBottom = new(0xFFEEDD),
        FogColour = new(0xE8DDF4),
        FogRange = new(10, 70),
        SkyBottomOffset = .2f,
        SkyGlow = new(.25f, .22f, .12f),
        Vignette = .1f,
    };

    /// <summary>Summer noon with short shadows and a deep blue sky.</summary>
    public static readonly LightingPreset Noon = new()
    {
        SunDirection = Vector3.Normalize(new(-.3f, 1, -.55f)),
        SunLight = new(1.12f, 1.04f, .86f),
        SkyLight = new(.4f, .49f, .64f),
        SideLight = new(.43f, .45f, .52f),
        GroundLight = new(.34f, .31f, .18f),
        SkyTop = new(0x2B86E4),
        SkyMiddle = new(0x6CC2F6),
        SkyBottom = new(0xD8F3FA),
        FogColour = new(0xC4E6F6),
        FogRange = new(12, 90),
        SkyBottomOffset = .2f,
        Vignette = .1f,
    };

    /// <summary>Clear light after rain, with cool shadows and light shafts.</summary>
    public static readonly LightingPreset AfterRain = new()
    {
        SunDirection = Vector3.Normalize(new(.55f, .75f, -.7f)),
        SunLight = new(1, .96f, .8f),
        SkyLight = new(.42f, .52f, .64f),
        SideLight = new(.4f, .46f, .52f),
        GroundLight = new(.24f, .28f, .22f),
        SkyTop = new(0x6F9CC4),
        SkyMiddle = new(0xB2D8E2),
        SkyBottom = new(0xF4F8E4),
        FogColour = new(0xCFE6E4),
        FogRange = new(10, 60),
        SkyBottomOffset = .2f,
        SkyGlow = new(.4f, .36f, .2f),
        SkyGlowPosition = new(.55f, .45f),
        LightShafts = .25f,
        Vignette = .15f,
    };

    /// <summary>Golden light of a late afternoon, from the right.</summary>
    public static readonly LightingPreset Golden = new()
    {
        SunDirection = Vector3.Normalize(new(.8f, .55f, -.6f)),
        SunLight = new(1.35f, .95f, .5f),
        SkyLight = new(.4f, .39f, .48f),
        SideLight = new(.46f, .38f, .37f),
        GroundLight = new(.38f, .26f, .12f),
        SkyTop = new(0x7DBBD8),
        SkyMiddle = new(0xFFDFA4),
        SkyBottom = new(0xFFC670),
        FogColour = new(0xF8D096),
        FogRange = new(10, 65),
        SkyBottomOffset = .2f,
        SkyGlow = new(.55f, .42f, .18f),
        SkyGlowPosition = new(.5f, .16f),
        LightShafts = .1f,
        Vignette = .2f,
    };

    /// <summary>Sunset, orange below and violet above. The first lamps are on.</summary>
    public static readonly LightingPreset Sunset = new()
    {
        SunDirection = Vector3.Normalize(new(.85f, .42f, -.5f)),
        SunLight = new(1.5f, .84f, .4f),
        SkyLight = new(.33f, .28f, .52f),
        SideLight = new(.36f, .29f, .44f),
        GroundLight = new(.26f, .15f, .14f),
        SkyTop = new(0x6558B0),
        SkyMiddle = new(0xF2849A),
        SkyBottom = new(0xFFBA66),
        FogColour = new(0xF09C90),
        FogRange = new(12, 65),
        SkyBottomOffset = .2f,
        SkyGlow = new(.8f, .5f, .14f),
        SkyGlowPosition = new(.42f, .08f),
        LampLight = new(1.1f, .76f, .36f),
        Vignette = .2f,
    };

    /// <summary>Twilight after sunset, with a bright sky and all lamps on.</summary>
    public static readonly LightingPreset BlueHour = new()
    {
        SunDirection = Vector3.Normalize(new(-.4f, .7f, -.9f)),
        SunLight = new(.62f, .48f, .38f),
        SkyLight = new(.18f, .25f, .54f),
        SideLight = new(.19f, .22f, .44f),
        GroundLight = new(.2f, .13f, .11f),
        SkyTop = new(0x22357E),
        SkyMiddle = new(0x4670C0),
        SkyBottom = new(0xF0B8A4),
        FogColour = new(0x5068B0),
        FogRange = new(8, 55),
        SkyBottomOffset = .2f,
        Stars = .45f,
        LampLight = warmLampLight,
        Vignette = .35f,
    };

    /// <summary>Moonlit night with stars and lamps, bright enough to distinguish colours.</summary>
    public static readonly LightingPreset Night = new()
    {
        SunDirection = Vector3.Normalize(new(.45f, .75f, -.8f)),
        SunLight = new(.44f, .5f, .74f),
        SkyLight = new(.12f, .16f, .4f),
        SideLight = new(.14f, .16f, .35f),
        GroundLight = new(.1f, .09f, .14f),
        SkyTop = new(0x10164A),
        SkyMiddle = new(0x252F7C),
        SkyBottom = new(0x5558AC),
        FogColour = new(0x30388A),
        FogRange = new(8, 50),
        SkyBottomOffset = .2f,
        SkyGlow = new(.07f, .09f, .18f),
        SkyGlowPosition = new(.45f, .32f),
        Stars = 1,
        LampLight = warmLampLight,
        Vignette = .45f,
    };

    /// <summary>
    /// Room by day, with soft, warm light and slightly blue shadows. Use <see cref="LightingPreset.WithSky"/> to change the view from the
    /// windows.
    /// </summary>
    public static readonly LightingPreset RoomByDay = new()
    {
        SunDirection = Vector3.Normalize(new(-.55f, .75f, -.8f)),
        SunLight = new(.84f, .75f, .6f),
        SkyLight = new(.5f, .5f, .54f),
        SideLight = new(.5f, .48f, .49f),
        GroundLight = new(.34f, .28f, .2f),
        SkyTop = new(0x5DB7EE),
        SkyMiddle = new(0xA6DDF7),
        SkyBottom = new(0xFFF3D6),
        FogColour = new(0xDCF0F2),
        FogRange = new(12, 60),
        SkyBottomOffset = .1f,
        Vignette = .24f,
    };

    /// <summary>Room in the evening with the lights on.</summary>
    public static readonly LightingPreset RoomByLamp = new()
    {
        SunDirection = Vector3.Normalize(new(-.25f, .9f, -.75f)),
        SunLight = new(.95f, .68f, .38f),
        SkyLight = new(.3f, .27f, .36f),
        SideLight = new(.33f, .27f, .33f),
        GroundLight = new(.3f, .19f, .11f),
        SkyTop = new(0x141C54),
        SkyMiddle = new(0x27357F),
        SkyBottom = new(0x4A54A4),
        FogColour = new(0x1E2868),
        FogRange = new(10, 14),
        SkyBottomOffset = .1f,
        Stars = 1,
        LampLight = warmLampLight,
        Vignette = .5f,
    };

    /// <summary>Room at night with the lights off: deep blue, but not frightening.</summary>
    public static readonly LightingPreset RoomByNight = new()
    {
        SunDirection = Vector3.Normalize(new(.5f, .7f, -.8f)),
        SunLight = new(.27f, .32f, .55f),
        SkyLight = new(.12f, .15f, .38f),
        SideLight = new(.13f, .15f, .35f),
        GroundLight = new(.09f, .08f, .15f),
        SkyTop = new(0x141C54),
        SkyMiddle = new(0x27357F),
        SkyBottom = new(0x4A54A4),
        FogColour = new(0x27327A),
        FogRange = new(10, 30),
        SkyBottomOffset = .1f,
        Stars = 1,
        LampLight = warmLampLight,
        Vignette = .5f,
    };

    /// <summary>Shallow turquoise water over pale sand.</summary>
    public static readonly LightingPreset Shallows = new()
    {
        SunDirection = Vector3.Normalize(new(-.25f, 1, -.55f)),
        SunLight = new(.78f, .86f, .74f),
        SkyLight = new(.3f, .5f, .58f),
        SideLight = new(.3f, .47f, .54f),
        GroundLight = new(.26f, .36f, .3f),
        SkyTop = new(0x7FE6E4),
        SkyMiddle = new(0x30C0D4),
        SkyBottom = new(0x1CA0C4),
        FogColour = new(0x22A8C8),
        FogRange = new(3, 34),
        SkyBottomOffset = .35f,
        SkyGlow = new(.3f, .4f, .32f),
        SkyGlowPosition = new(-.2f, .62f),
        LightShafts = .6f,
        Caustics = .3f,
        Vignette = .2f,
    };

    /// <summary>Cobalt blue water with sunbeams.</summary>
    public static readonly LightingPreset OpenSea = new()
    {
        SunDirection = Vector3.Normalize(new(-.25f, 1, -.6f)),
        SunLight = new(.6f, .76f, .86f),
        SkyLight = new(.2f, .38f, .62f),
        SideLight = new(.22f, .36f, .58f),
        GroundLight = new(.1f, .2f, .34f),
        SkyTop = new(0x3FB4F0),
        SkyMiddle = new(0x1A70D0),
        SkyBottom = new(0x124AA4),
        FogColour = new(0x1452AC),
        FogRange = new(3, 32),
        SkyBottomOffset = .45f,
        SkyGlow = new(.2f, .38f, .42f),
        SkyGlowPosition = new(-.2f, .62f),
        LightShafts = .7f,
        Caustics = .2f,
        Vignette = .3f,
    };

    /// <summary>Violet deep sea with glowing objects.</summary>
    public static readonly LightingPreset DeepSea = new()
    {
        SunDirection = Vector3.Normalize(new(-.2f, .9f, -.7f)),
        SunLight = new(.42f, .5f, .72f),
        SkyLight = new(.17f, .17f, .44f),
        SideLight = new(.18f, .16f, .38f),
        GroundLight = new(.1f, .09f, .22f),
        SkyTop = new(0x34489E),
        SkyMiddle = new(0x2C2478),
        SkyBottom = new(0x1C1450),
        FogColour = new(0x241A62),
        FogRange = new(2, 32),
        SkyBottomOffset = .4f,
        SkyGlow = new(.03f, .1f, .18f),
        SkyGlowPosition = new(.1f, .62f),
        LightShafts = .55f,
        Caustics = .14f,
        LampLight = new(1.1f, 1.05f, .7f),
        Vignette = .5f,
    };

    /// <summary>Sky above the clouds, from peach at the horizon to deep blue.</summary>
    public static readonly LightingPreset HighSky = new()
    {
        SunDirection = Vector3.Normalize(new(-.7f, .6f, -.65f)),
        SunLight = new(1.1f, .94f, .76f),
        SkyLight = new(.44f, .52f, .7f),
        SideLight = new(.46f, .46f, .58f),
        GroundLight = new(.44f, .38f, .42f),
        SkyTop = new(0x2C6CD4),
        SkyMiddle = new(0x8CC6F4),
        SkyBottom = new(0xFFD6B4),
        FogColour = new(0xF6DCD0),
        FogRange = new(20, 170),
        SkyBottomOffset = .42f,
        SkyGlow = new(.4f, .3f, .14f),
        SkyGlowPosition = new(-.55f, -.12f),
    };

    /// <summary>Clear winter day with blue shadows.</summary>
    public static readonly LightingPreset Snow = new()
    {
        SunDirection = Vector3.Normalize(new(-.7f, .58f, -.65f)),
        SunLight = new(.86f, .76f, .6f),
        SkyLight = new(.4f, .5f, .72f),
        SideLight = new(.42f, .48f, .62f),
        GroundLight = new(.38f, .42f, .5f),
        SkyTop = new(0x78B4EE),
        SkyMiddle = new(0xC4E0FA),
        SkyBottom = new(0xFFEFEA),
        FogColour = new(0xDCE8FA),
        FogRange = new(10, 65),
        SkyBottomOffset = .2f,
        SkyGlow = new(.25f, .22f, .14f),
        Vignette = .12f,
    };

    /// <summary>Polar night with lilac ice under an aurora.</summary>
    public static readonly LightingPreset PolarNight = new()
    {
        SunDirection = Vector3.Normalize(new(-.4f, .75f, -.8f)),
        SunLight = new(.4f, .52f, .58f),
        SkyLight = new(.22f, .22f, .48f),
        SideLight = new(.22f, .21f, .43f),
        GroundLight = new(.18f, .17f, .3f),
        SkyTop = new(0x141850),
        SkyMiddle = new(0x2C2C7C),
        SkyBottom = new(0x8468BC),
        FogColour = new(0x5C54A4),
        FogRange = new(8, 55),
        SkyBottomOffset = .2f,
        Stars = .8f,
        Aurora = .8f,
        LampLight = warmLampLight,
        Vignette = .35f,
    };

    /// <summary>Outer space, with a harsh white sun, and stars below the horizon as well.</summary>
    public static readonly LightingPreset Space = new()
    {
        SunDirection = Vector3.Normalize(new(-.75f, .6f, -.6f)),
        SunLight = new(1.1f, 1.04f, .98f),
        SkyLight = new(.17f, .18f, .36f),
        SideLight = new(.22f, .19f, .38f),
        GroundLight = new(.15f, .12f, .22f),
        SkyTop = new(0x0C0C30),
        SkyMiddle = new(0x1C1650),
        SkyBottom = new(0x40247C),
        FogColour = new(0x38246E),
        FogRange = new(12, 70),
        SkyBottomOffset = .6f,
        SkyGlow = new(.12f, .03f, .16f),
        SkyGlowPosition = new(.4f, .15f),
        Stars = 1,
        LampLight = warmLampLight,
        Vignette = .35f,
    };
}

namespace Mobbi.CreativeBuilding;

/// <summary>Lights in which small things can still be told apart.</summary>
static class Lights
{
    /// <summary>Above the clouds of a night: dark behind, bright in front.</summary>
    public static readonly Mood Space = Moods.Evening with
    {
        SunLight = new(.82f, .80f, .92f), SkyLight = new(.34f, .38f, .62f),
        SideLight = new(.34f, .36f, .56f), FloorLight = new(.28f, .26f, .34f),
        SkyTop = new(0x1B2458), SkyMiddle = new(0x2E3C84), SkyLow = new(0x5A62B4), Haze = new(0x3A448C), HazeReach = new(8, 60),
    };

    /// <summary>The sun is about to set behind a castle.</summary>
    public static readonly Mood Sunset = Moods.Dusk with
    {
        SunLight = new(1.05f, .74f, .52f), SkyLight = new(.36f, .34f, .56f),
        SideLight = new(.40f, .34f, .44f), FloorLight = new(.27f, .21f, .18f),
        SkyTop = new(0x6C6AC0), SkyMiddle = new(0xE79AB0), SkyLow = new(0xFFD9A0), Haze = new(0xC99AB8),
    };

    /// <summary>The sky of a night, over bricks that keep their colours.</summary>
    public static Mood Moonlit(Mood night) => night with
    {
        SunWay = Moods.Day.SunWay,
        SunLight = new(.9f, .85f, .85f),
        SkyLight = new(.34f, .38f, .6f),
        SideLight = new(.34f, .35f, .5f),
    };

    /// <summary>The land of dragons.</summary>
    public static readonly Mood Wonder = Moods.Day with
    {
        SkyTop = new(0x4FB8C8), SkyMiddle = new(0xA6E6D8), SkyLow = new(0xFFF0C8), Haze = new(0xBFE8DC),
    };
}

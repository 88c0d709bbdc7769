namespace Toybox;

/// <summary>Light that is ready to use.</summary>
public static class Moods
{
    public static readonly Mood Day = new();

    public static readonly Mood Beach = new()
    {
        FloorLight = new(.40f, .33f, .20f),
        SkyTop = new(0x45ADEE), SkyMiddle = new(0x8FD8F7), SkyLow = new(0xE9F7F4), Haze = new(0xBFE8F5), HazeReach = new(14, 170),
    };

    public static readonly Mood Dusk = new()
    {
        SunWay = Vector3.Normalize(new(-.8f, .5f, -.45f)),
        SunLight = new(.62f, .34f, .26f),
        SkyLight = new(.22f, .23f, .46f), SideLight = new(.27f, .22f, .40f), FloorLight = new(.15f, .11f, .14f),
        SkyTop = new(0x3A3F86), SkyMiddle = new(0xA96BA8), SkyLow = new(0xFFB98A), Haze = new(0x8E6FA8),
        Glowing = new(1.25f, .80f, .34f),
    };

    public static readonly Mood Evening = new()
    {
        SunWay = Vector3.Normalize(new(-.45f, .8f, -.9f)),
        SunLight = new(.30f, .28f, .36f),
        SkyLight = new(.15f, .18f, .36f), SideLight = new(.14f, .16f, .31f), FloorLight = new(.22f, .13f, .10f),
        SkyTop = new(0x2C3A72), SkyMiddle = new(0x3A4A86), SkyLow = new(0x4A5A98), Haze = new(0x4A5A98), HazeReach = new(30, 90),
        Glowing = new(1.25f, .86f, .42f),
    };
}

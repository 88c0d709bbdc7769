namespace Toybox.Examples;

/// <summary>Registers the gallery pages for all lighting presets and backdrops.</summary>
static class LightPages
{
    public static void Register()
    {
        DayPages.Register();
        NightPages.Register();
        StreetPages.Register();
        RoomPages.Register();
        SeaPages.Register();
        OtherPages.Register();
    }
}

namespace Mobbi.PlayHouse;

/// <summary>Bath mat where characters shake themselves dry.</summary>
sealed class BathroomRug() : BathroomSpot(BathroomSpotType.Rug)
{
    public Splash[] WaterSplash = [];

    /// <summary>Shows two bursts of water splashes on the bath mat.</summary>
    public void Dry()
    {
        Splash();
        After(1.4f, Splash);
    }

    void Splash()
    {
        foreach (var splash in WaterSplash) splash.ShowSplash();
    }
}

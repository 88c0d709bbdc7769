namespace Mobbi.PlayHouse;

/// <summary>Component for a bath mat on which characters shake off water.</summary>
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

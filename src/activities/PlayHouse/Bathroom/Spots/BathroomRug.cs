namespace Mobbi.PlayHouse;

/// <summary>The bath mat, on which characters shake off the water.</summary>
sealed class BathroomRug() : BathroomSpot(BathroomSpotType.Rug)
{
    public Splash[] WaterSplash = [];

    /// <summary>Shows two rounds of splashes, as if water fell on the mat.</summary>
    public void Dry()
    {
        Splash();
        After(1.4f, Splash);
    }

    void Splash()
    {
        foreach (var splash in WaterSplash) splash.Show();
    }
}

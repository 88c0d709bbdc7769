namespace Mobbi.PlayHouse;

/// <summary>The mat on which a bather shakes himself dry.</summary>
sealed class BathroomRug() : BathroomSpot(BathroomSpotType.Rug)
{
    public Splash[] WaterSplash = [];

    /// <summary>Water comes down on it, twice.</summary>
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

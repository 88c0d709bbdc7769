namespace Mobbi.PlayHouse;

/// <summary>Single column of soap foam in a sink or bathtub.</summary>
sealed class SudsEmitter : MobbiSudsEmitter
{
    public SudsEmitter()
    {
        sudSprites = FoamArt.Heaps;
        bobHeight = .07f;
    }
}

namespace Mobbi.PlayHouse;

/// <summary>Component for a column of soap foam in a sink or a bathtub.</summary>
sealed class SudsEmitter : MobbiSudsEmitter
{
    public SudsEmitter()
    {
        sudSprites = FoamArt.Heaps;
        bobHeight = .07f;
    }
}

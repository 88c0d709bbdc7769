namespace Mobbi.PlayHouse;

/// <summary>Column of soap foam in a sink or a bathtub.</summary>
sealed class SudsEmitter : MobbiSudsEmitter
{
    public SudsEmitter()
    {
        sudSprites = FoamArt.Heaps;
        bobHeight = .07f;
    }
}

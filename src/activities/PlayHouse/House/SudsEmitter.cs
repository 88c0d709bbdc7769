namespace Mobbi.PlayHouse;

/// <summary>A column of the house's soap foam.</summary>
sealed class SudsEmitter : MobbiSudsEmitter
{
    public SudsEmitter()
    {
        sudSprites = FoamArt.Heaps;
        bobHeight = .07f;
    }
}

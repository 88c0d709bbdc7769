namespace Mobbi.SoundsOfSummer;

/// <summary>The summer is its places: each brings its own ground and light.</summary>
sealed class SoundsOfSummerScene : ActivityScene
{
    protected override void Build() { }
}

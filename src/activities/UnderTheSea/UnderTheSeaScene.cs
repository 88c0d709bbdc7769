namespace Mobbi.UnderTheSea;

/// <summary>The frame around the four places; each brings its own water and light.</summary>
sealed class UnderTheSeaScene : ActivityScene
{
    protected override void Build() { }
}

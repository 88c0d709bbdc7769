namespace Mobbi.FestiveFun;

/// <summary>The frame around the places; each brings its own light and music.</summary>
sealed class FestiveFunScene : ActivityScene
{
    protected override void Build() { }
}

/// <summary>Scene without objects, for tests that add their own objects.</summary>
sealed class EmptyScene : Scene
{
    protected override void Build() { }
}

/// <summary>Scene without objects, for tests that add their own.</summary>
sealed class EmptyScene : Scene
{
    protected override void Build() { }
}

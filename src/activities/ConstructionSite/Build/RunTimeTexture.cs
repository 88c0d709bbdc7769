namespace Mobbi.ConstructionSite;

/// <summary>Prints a picture on the model beside it.</summary>
public sealed class RunTimeTexture : Component
{
    public Picture blockTexture = null!;

    protected override void OnCreated() => this.The<Renderer>().Material.Values.Set(Surface.Decal, blockTexture);
}

namespace Mobbi.ConstructionSite;

/// <summary>Prints a picture on the model beside it.</summary>
public sealed class RunTimeTexture : Component
{
    public Texture blockTexture = null!;

    protected override void OnCreated() => this.Require<Renderer>().Material.Properties.Set(Surface.Decal, blockTexture);
}

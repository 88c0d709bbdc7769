namespace Mobbi.ConstructionSite;

/// <summary>Component that shows a texture as a decal on the model of its object.</summary>
public sealed class RunTimeTexture : Component
{
    public Texture blockTexture = null!;

    protected override void OnCreated() => this.Require<Renderer>().Material.Properties.Set(Surface.Decal, blockTexture);
}

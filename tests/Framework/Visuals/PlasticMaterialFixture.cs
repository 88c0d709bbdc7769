using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of the material of plastic bricks.</summary>
public abstract class PlasticMaterialFixture
{
    protected static readonly Texture star = CreateTexture();

    protected PlasticMaterialFixture() => World.Start();

    protected static Texture CreateTexture() => Texture.FromPixels(width: 1, height: 1, new byte[4]);

    protected static KiroPlasticMaterial CreateBrick(Action<KiroPlasticMaterial>? configure = null, Colour? colour = null)
    {
        var brick = new SceneObject(name: "Brick");
        brick.Add<ModelRenderer>(renderer => renderer.Colour = colour ?? Palette.Milk);
        return brick.Add(configure);
    }
}

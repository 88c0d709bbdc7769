namespace Toybox.Engine.Tests;

public sealed class SurfaceTests
{
    public SurfaceTests() => World.Start();

    static ModelRenderer CreateBrick() => new SceneObject(name: "Brick").Add<ModelRenderer>();

    static float GetDirt(ModelRenderer renderer) => renderer.Surface.InstanceMaterial.Dirt.W;

    [Fact]
    public void Unset_property_is_zero()
    {
        var properties = CreateBrick().Properties;
        Assert.Equal(0, properties.GetFloat("_Smoothness"));
        Assert.Equal(RgbaColour.Clear, properties.GetColour("_Color"));
        Assert.Null(properties.GetTexture("_MainTex"));
        Assert.False(properties.Has("_Color"));
    }

    [Fact]
    public void Colour_can_be_read_as_vector()
    {
        var properties = CreateBrick().Properties;

        properties.Set("_Color", new RgbaColour(1, .5f, 0));

        Assert.Equal(new(1, .5f, 0, 1), properties.GetVector("_Color"));
    }

    [Fact]
    public void Renderer_properties_override_the_shared_material()
    {
        ShaderMaterial plastic = new();
        plastic.Properties.Set(Surface.Colour, (RgbaColour)Palette.Poppy);
        plastic.Properties.Set(Surface.DirtAmount, .4f);
        ModelRenderer first = CreateBrick();
        ModelRenderer second = CreateBrick();
        first.SharedMaterial = plastic;
        second.SharedMaterial = plastic;

        first.Properties.Set(Surface.Colour, (RgbaColour)Palette.Sky);
        Assert.Equal((RgbaColour)Palette.Sky, first.Surface.Tint);
        Assert.Equal((RgbaColour)Palette.Poppy, second.Surface.Tint);
        Assert.Equal(.4f, GetDirt(first));

        // The Material property creates a copy for the second renderer, which is independent of the shared material.
        second.Material.Properties.Set(Surface.DirtAmount, 1);
        Assert.Equal(1, GetDirt(second));
        Assert.Equal(.4f, GetDirt(first));

        plastic.Properties.Set(Surface.DirtAmount, 0);
        Assert.False(first.Surface.HasInstanceMaterial);
        Assert.Same(plastic, first.SharedMaterial);
    }

    [Fact]
    public void Copied_renderer_has_properties_and_materials_of_its_own()
    {
        var template = CreateBrick();
        template.Material.Properties.Set(Surface.DirtAmount, .5f);
        template.Properties.Set(Surface.Alpha, .5f);
        var copy = template.Object.Copy().Get<ModelRenderer>()!;
        copy.Material.Properties.Set(Surface.DirtAmount, 0);
        copy.Properties.Set(Surface.Alpha, 1);

        Assert.Equal(.5f, GetDirt(template));
        Assert.Equal(.5f, template.Surface.Opacity);
        Assert.Equal(0, GetDirt(copy));
        Assert.Equal(1, copy.Surface.Opacity);
    }

    [Fact]
    public void Textures_can_be_created_from_pixels_and_files()
    {
        byte[] pixels = [255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 255, 255, 255, 0];
        var texture = Texture.FromEncodedData(Texture.FromPixels(width: 2, height: 2, pixels).ToPng());

        Assert.Equal(2, texture.Width);
        Assert.Equal(2, texture.Height);
        Assert.Equal(new RgbaColour(0, 1, 0), texture.GetPixel(1, 0));
        Assert.Equal(new RgbaColour(0, 0, 1), texture.GetCell(columns: 2, rows: 2, 2).GetPixel(0, 0));
        Assert.Equal(0, texture.GetPixel(1, 1).Alpha);
        Assert.Throws<FormatException>(() => Texture.FromEncodedData([1, 2, 3]));
    }

    [Fact]
    public void Texture_can_be_created_from_svg()
    {
        var texture = Texture.FromSvg("<svg viewBox='0 0 2 1'><rect width='1' height='1' fill='#f00'/></svg>", width: 20, height: 10);

        Assert.Equal(new RgbaColour(1, 0, 0), texture.GetPixel(5, 5));
        Assert.Equal(0f, texture.GetPixel(15, 5).Alpha);
    }
}

namespace Toybox.Engine.Tests;

public sealed class SurfaceTests
{
    public SurfaceTests() => World.Start();

    static ModelRenderer Brick() => new SceneObject("Brick").Add<ModelRenderer>();

    [Fact]
    public void A_value_that_was_never_set_reads_as_zero()
    {
        var properties = Brick().Properties;
        Assert.Equal(0, properties.GetFloat("_Smoothness"));
        Assert.Equal(RgbaColour.Clear, properties.GetColour("_Color"));
        Assert.Null(properties.GetTexture("_MainTex"));
        Assert.False(properties.Has("_Color"));
        properties.Set("_Color", new RgbaColour(1, .5f, 0));
        Assert.Equal(new(1, .5f, 0, 1), properties.GetVector("_Color"));
    }

    [Fact]
    public void Own_values_go_first_and_leave_the_shared_material_alone()
    {
        ShaderMaterial plastic = new();
        plastic.Properties.Set(Surface.Colour, (RgbaColour)Palette.Poppy);
        plastic.Properties.Set(Surface.DirtAmount, .4f);
        ModelRenderer renderer = Brick();
        ModelRenderer other = Brick();
        other.SharedMaterial = plastic;
        renderer.SharedMaterial = plastic;
        renderer.Properties.Set(Surface.Colour, (RgbaColour)Palette.Sky);
        Assert.Equal((RgbaColour)Palette.Sky, renderer.Surface.Tint);
        Assert.Equal((RgbaColour)Palette.Poppy, other.Surface.Tint);
        Assert.Equal(.4f, renderer.Surface.InstanceMaterial.Dirt.W);

        other.Material.Properties.Set(Surface.DirtAmount, 1);
        Assert.Equal(1, other.Surface.InstanceMaterial.Dirt.W);
        Assert.Equal(.4f, renderer.Surface.InstanceMaterial.Dirt.W);
        plastic.Properties.Set(Surface.DirtAmount, 0);
        Assert.False(renderer.Surface.HasInstanceMaterial);
        Assert.Same(plastic, renderer.SharedMaterial);
    }

    [Fact]
    public void Copies_of_a_template_have_values_and_own_materials_for_themselves()
    {
        var template = Brick();
        template.Material.Properties.Set(Surface.DirtAmount, .5f);
        template.Properties.Set(Surface.Alpha, .5f);
        var copy = template.Object.Copy().Get<ModelRenderer>()!;
        copy.Material.Properties.Set(Surface.DirtAmount, 0);
        copy.Properties.Set(Surface.Alpha, 1);
        Assert.Equal(.5f, template.Surface.InstanceMaterial.Dirt.W);
        Assert.Equal(.5f, template.Surface.Opacity);
        Assert.Equal(0, copy.Surface.InstanceMaterial.Dirt.W);
        Assert.Equal(1, copy.Surface.Opacity);
    }

    [Fact]
    public void Pictures_come_from_files_drawings_and_pixels_and_can_be_read()
    {
        byte[] pixels = [255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 255, 255, 255, 0];
        var raw = Texture.FromPixels(2, 2, pixels);
        var file = Texture.FromEncodedData(raw.ToPng());
        Assert.Equal(2, file.Width);
        Assert.Equal(2, file.Height);
        Assert.Equal(new RgbaColour(0, 1, 0), file.GetPixel(1, 0));
        Assert.Equal(new RgbaColour(0, 0, 1), file.GetCell(2, 2, 2).GetPixel(0, 0));
        Assert.Equal(0, file.GetPixel(1, 1).Alpha);
        var drawn = Texture.FromSvg("<svg viewBox='0 0 2 1'><rect width='1' height='1' fill='#f00'/></svg>", 20, 10);
        Assert.Equal(new RgbaColour(1, 0, 0), drawn.GetPixel(5, 5));
        Assert.Equal(0f, drawn.GetPixel(15, 5).Alpha);
        Assert.Throws<FormatException>(() => Texture.FromEncodedData([1, 2, 3]));
    }

    [Fact]
    public void Quality_steps_lead_to_what_machines_can_do()
    {
        int changes = 0;
        Quality.Changed += () => changes++;
        Quality[] drawn = [.. Enumerable.Range(0, 7).Select(step =>
        {
            Quality.Index = step;
            return Quality.Current;
        })];
        Assert.Equal([Quality.Low, Quality.Middle, .. Enumerable.Repeat(Quality.High, 5)], drawn);
        Quality.Index = 99;
        Assert.Equal(6, Quality.Index);
        Assert.Equal(7, changes);
        Quality.Limit = Quality.Middle;
        Assert.Equal(Quality.Middle, Quality.Current);
        Quality.Index = 0;
        Assert.Equal(Quality.Low, Quality.Current);
        Quality.Limit = null;
        Quality.Index = 2;
    }
}

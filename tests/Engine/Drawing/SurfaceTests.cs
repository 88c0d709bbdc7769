namespace Toybox.Engine.Tests;

public sealed class SurfaceTests
{
    readonly ShaderMaterial plastic = new();
    readonly ModelRenderer first;
    readonly ModelRenderer second;

    public SurfaceTests()
    {
        World.Start();
        plastic.Properties.Set(Surface.Colour, (RgbaColour)Palette.Poppy);
        plastic.Properties.Set(Surface.DirtAmount, .4f);
        first = CreateBrick();
        second = CreateBrick();
        first.SharedMaterial = plastic;
        second.SharedMaterial = plastic;
    }

    [Fact]
    public void Renderer_properties_override_the_shared_material()
    {
        first.Properties.Set(Surface.Colour, (RgbaColour)Palette.Sky);

        Assert.Equal((RgbaColour)Palette.Sky, first.Surface.Tint);
        Assert.Equal((RgbaColour)Palette.Poppy, second.Surface.Tint);
        Assert.Equal(.4f, GetDirt(first));
    }

    [Fact]
    public void Own_material_is_an_independent_copy_of_the_shared_one()
    {
        second.Material.Properties.Set(Surface.DirtAmount, 1);

        Assert.Equal(1, GetDirt(second));
        Assert.Equal(.4f, GetDirt(first));
    }

    [Fact]
    public void Clean_surface_needs_no_instance_material()
    {
        Assert.True(first.Surface.HasInstanceMaterial);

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

    static ModelRenderer CreateBrick() => new SceneObject(name: "Brick").Add<ModelRenderer>();

    static float GetDirt(ModelRenderer renderer) => renderer.Surface.InstanceMaterial.Dirt.W;
}

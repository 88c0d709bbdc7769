using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class PlasticMaterialTests : PlasticMaterialFixture
{
    [Fact]
    public void Zero_is_written_as_a_value()
    {
        var plastic = CreateBrick(static material =>
        {
            material.Preset = MaterialPreset.None;
            material.DecalOffset = default;
            material.Smoothness = 0;
        });

        Assert.True(GetProperties(plastic).Has(Surface.Smoothness));
        Assert.True(GetProperties(plastic).Has(Surface.DecalOffset));
    }

    [Fact]
    public void Unnoticeable_change_of_the_gloss_is_not_written()
    {
        var plastic = CreateBrick();

        plastic.Smoothness = .7f;
        plastic.Smoothness = .70005f;

        Assert.Equal(.7f, GetProperties(plastic).GetFloat(Surface.Smoothness));
    }

    [Fact]
    public void Unnoticeable_change_of_the_colour_is_not_written()
    {
        var plastic = CreateBrick();

        plastic.Color = new(.2f, .2f, .2f);
        plastic.Color = new(.200001f, .2f, .2f);

        Assert.Equal(.2f, GetProperties(plastic).GetColour(Surface.Colour).Red);
    }

    [Fact]
    public void Clear_colour_is_written()
    {
        var plastic = CreateBrick();

        plastic.Color = RgbaColour.Clear;

        Assert.Equal(RgbaColour.Clear, GetProperties(plastic).GetColour(Surface.Colour));
    }

    [Fact]
    public void Rubber_has_little_gloss()
    {
        var plastic = CreateBrick();

        plastic.Preset = MaterialPreset.SatinRubber;

        Assert.Equal(.1f, plastic.Smoothness);
        Assert.Equal(.35f, plastic.Smoothness2);
        Assert.Equal(new(.3f, .3f, .3f), plastic.SpecularColor);
        Assert.Equal(RgbaColour.Clear, plastic.SpecularColor2);
    }

    [Fact]
    public void Preset_for_no_material_keeps_the_previous_values()
    {
        var plastic = CreateBrick(static material => material.Preset = MaterialPreset.SatinRubber);
        float rubberSmoothness = plastic.Smoothness;

        plastic.Preset = MaterialPreset.None;

        Assert.Equal(rubberSmoothness, GetProperties(plastic).GetFloat(Surface.Smoothness));
    }

    [Fact]
    public void Face_is_glossy_and_shows_the_upper_left_tile_of_its_texture()
    {
        const float TileSize = .25f;
        var plastic = CreateBrick();

        plastic.Preset = MaterialPreset.TottleFace;

        Assert.Equal(.7f, plastic.Smoothness);
        Assert.Equal(new(TileSize), plastic.DecalTiling);
        Assert.Equal(new(0, 1 - TileSize), plastic.DecalOffset);
    }

    [Fact]
    public void Material_can_be_restored_from_a_clone()
    {
        var plastic = CreateBrick(material => material.Preset = MaterialPreset.TottleFace);
        var clone = plastic.Clone();
        plastic.Color = RgbaColour.Black;
        plastic.DecalOffset = default;
        plastic.ShadingDepth = 0;
        plastic.SetFromClone(clone);
        Assert.Equal(clone, plastic.Clone());
    }

    [Fact]
    public void Toy_keeps_the_colour_of_its_design() =>
        Assert.Equal((RgbaColour)Palette.Leaf, CreateBrick(colour: Palette.Leaf).Color);

    [Fact]
    public void Colour_of_the_material_replaces_that_of_the_design()
    {
        var plastic = CreateBrick(static material => material.Color = RgbaColour.White, Palette.Leaf);

        Assert.Equal(RgbaColour.White, GetProperties(plastic).GetColour(Surface.Colour));
    }

    [Fact]
    public void Material_without_a_renderer_logs_an_error_and_has_no_effect()
    {
        var log = new LogRecorder();
        var material = new SceneObject(name: "Nobody").Add<KiroPlasticMaterial>();
        Assert.Contains("[KiroPlasticMaterial::Init] Renderer is null", Assert.Single(log.Lines));

        material.Color = RgbaColour.Black;
        material.Decal = star;
        material.Object.DestroyNow();
        Assert.DoesNotContain(log.Lines, line => line.Contains("not added to cache"));
    }

    static MaterialProperties GetProperties(KiroPlasticMaterial plastic) => plastic.renderer!.Properties;
}

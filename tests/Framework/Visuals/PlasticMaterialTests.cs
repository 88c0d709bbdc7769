using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class PlasticMaterialTests : PlasticMaterialFixture
{
    [Fact]
    public void Zero_is_written_as_a_value_and_unnoticeable_changes_are_not_written()
    {
        var plastic = CreateBrick(material =>
        {
            material.Preset = MaterialPreset.None;
            material.DecalOffset = default;
            material.Smoothness = 0;
        });
        var properties = plastic.renderer!.Properties;
        Assert.True(properties.Has(Surface.Smoothness));
        Assert.True(properties.Has(Surface.DecalOffset));

        plastic.Smoothness = .7f;
        plastic.Smoothness = .70005f;
        Assert.Equal(.7f, properties.GetFloat(Surface.Smoothness));

        plastic.Color = new(.2f, .2f, .2f);
        plastic.Color = new(.200001f, .2f, .2f);
        Assert.Equal(.2f, properties.GetColour(Surface.Colour).Red);

        plastic.Color = RgbaColour.Clear;
        Assert.Equal(RgbaColour.Clear, properties.GetColour(Surface.Colour));
    }

    [Fact]
    public void Presets_set_the_gloss_and_the_tile_of_the_face_texture()
    {
        var plastic = CreateBrick();
        plastic.Preset = MaterialPreset.SatinRubber;
        Assert.Equal(.1f, plastic.Smoothness);
        Assert.Equal(.35f, plastic.Smoothness2);
        Assert.Equal(new(.3f, .3f, .3f), plastic.SpecularColor);
        Assert.Equal(RgbaColour.Clear, plastic.SpecularColor2);

        plastic.Preset = MaterialPreset.None;
        Assert.Equal(.1f, plastic.renderer!.Properties.GetFloat(Surface.Smoothness));

        plastic.Preset = MaterialPreset.TottleFace;
        Assert.Equal(.7f, plastic.Smoothness);
        Assert.Equal(new(.25f), plastic.DecalTiling);
        Assert.Equal(new(0, .75f), plastic.DecalOffset);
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
    public void Toy_keeps_the_colour_of_its_design_until_another_one_is_set()
    {
        Assert.Equal((RgbaColour)Palette.Leaf, CreateBrick(colour: Palette.Leaf).Color);
        Assert.Equal(RgbaColour.White,
            CreateBrick(plastic => plastic.Color = RgbaColour.White, Palette.Leaf).renderer!.Properties.GetColour(Surface.Colour));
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
}

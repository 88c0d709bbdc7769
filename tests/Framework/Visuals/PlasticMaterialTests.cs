using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class PlasticMaterialTests
{
    static readonly Texture star = CreateTexture();
    static readonly Texture stripes = CreateTexture();

    public PlasticMaterialTests() => World.Start();

    static Texture CreateTexture() => Texture.FromPixels(1, 1, new byte[4]);

    static KiroPlasticMaterial Brick(Action<KiroPlasticMaterial>? configure = null, Colour? colour = null)
    {
        var brick = new SceneObject("Brick");
        brick.Add<ModelRenderer>(toy => toy.Colour = colour ?? Palette.Milk);
        return brick.Add(configure);
    }

    [Fact]
    public void Bricks_with_the_same_pictures_share_a_material_and_keep_their_own_colours()
    {
        KiroPlasticMaterial red = Brick(plastic => (plastic.Decal, plastic.Color) = (star, Palette.Poppy));
        KiroPlasticMaterial blue =
            Brick(plastic => plastic.Decal = star);
        blue.Color = (RgbaColour)Palette.Ocean;
        var shared = PlasticMaterialManager.GetSharedMaterialData((star, null, null));
        Assert.Equal(2, shared.Count);
        Assert.Same(shared.Material, red.renderer!.SharedMaterial);
        Assert.Same(red.renderer.SharedMaterial, blue.renderer!.SharedMaterial);
        Assert.Equal((RgbaColour)Palette.Poppy, red.renderer.Properties.GetColour(Surface.Colour));

        blue.Decal = stripes;
        Assert.Equal(1, shared.Count);
        Assert.Equal((RgbaColour)Palette.Ocean, blue.renderer.Properties.GetColour(Surface.Colour));
        Assert.Same(stripes, blue.renderer.SharedMaterial!.Properties.GetTexture(Surface.Decal));
        red.Decal = null;
        Assert.NotSame(shared, PlasticMaterialManager.GetSharedMaterialData((star, null, null)));
    }

    [Fact]
    public void A_material_goes_with_its_last_user()
    {
        int before = PlasticMaterialManager.Count;
        KiroPlasticMaterial material = Brick(plastic => plastic.BumpMap = star);
        KiroPlasticMaterial other = material.Object.Copy().Get<KiroPlasticMaterial>()!;
        Assert.Equal(before + 1, PlasticMaterialManager.Count);
        Assert.Equal(2, PlasticMaterialManager.GetSharedMaterialData((null, star, null)).Count);
        material.Object.DestroyNow();
        Assert.Equal(before + 1, PlasticMaterialManager.Count);
        World.End();
        Assert.Equal(0, PlasticMaterialManager.Count);

        World.Start();
        other = Brick();
        PlasticMaterialManager.RemoveMaterial(other);
        using var log = new LogLines();
        PlasticMaterialManager.RemoveMaterial(other);
        Assert.Contains("Attempting to remove a material not added to cache (Brick)", log.Text);
    }

    [Fact]
    public void Only_real_changes_are_written_and_zero_is_one()
    {
        var plastic = Brick(material => (material.Preset, material.DecalOffset, material.Smoothness) = (MaterialPreset.None, default, 0));
        var properties = plastic.renderer!.Properties;
        Assert.True(properties.Has(Surface.Smoothness) && properties.Has(Surface.DecalOffset));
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
    public void Presets_set_the_gloss_and_the_cell_of_a_face()
    {
        var plastic = Brick();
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

        var kept = plastic.Clone();
        plastic.Color = RgbaColour.Black;
        plastic.DecalOffset = default;
        plastic.ShadingDepth = 0;
        plastic.SetFromClone(kept);
        Assert.Equal(kept, plastic.Clone());
    }

    [Fact]
    public void A_toy_keeps_the_colour_of_its_design_until_somebody_paints_it()
    {
        Assert.Equal((RgbaColour)Palette.Leaf, Brick(colour: Palette.Leaf).Color);
        Assert.Equal(RgbaColour.White,
            Brick(plastic => plastic.Color = RgbaColour.White, Palette.Leaf).renderer!.Properties.GetColour(Surface.Colour));
    }

    [Fact]
    public void Without_a_renderer_it_says_so_and_does_no_harm()
    {
        using var log = new LogLines();
        var lonely = new SceneObject("Nobody").Add<KiroPlasticMaterial>();
        Assert.Contains("[KiroPlasticMaterial::Init] Renderer is null", log.Text);
        lonely.Color = RgbaColour.Black;
        lonely.Decal = star;
        lonely.Object.DestroyNow();
        Assert.DoesNotContain("not added to cache", log.Text);
    }
}

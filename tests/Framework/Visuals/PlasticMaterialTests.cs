using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class PlasticMaterialTests
{
    static readonly Texture star = CreateTexture();
    static readonly Texture stripes = CreateTexture();

    public PlasticMaterialTests() => World.Start();

    static Texture CreateTexture() => Texture.FromPixels(width: 1, height: 1, new byte[4]);

    static KiroPlasticMaterial CreateBrick(Action<KiroPlasticMaterial>? configure = null, Colour? colour = null)
    {
        var brick = new SceneObject(name: "Brick");
        brick.Add<ModelRenderer>(renderer => renderer.Colour = colour ?? Palette.Milk);
        return brick.Add(configure);
    }

    static PlasticMaterialManager.MaterialData GetShared(Texture? decal = null, Texture? bumps = null) =>
        PlasticMaterialManager.GetSharedMaterialData((decal, bumps, null));

    [Fact]
    public void Bricks_with_the_same_textures_share_a_material_and_keep_their_own_colours()
    {
        KiroPlasticMaterial red = CreateBrick(plastic =>
        {
            plastic.Decal = star;
            plastic.Color = Palette.Poppy;
        });
        KiroPlasticMaterial blue = CreateBrick(plastic => plastic.Decal = star);
        blue.Color = (RgbaColour)Palette.Ocean;
        var shared = GetShared(decal: star);
        Assert.Equal(2, shared.Count);
        Assert.Same(shared.Material, red.renderer!.SharedMaterial);
        Assert.Same(red.renderer.SharedMaterial, blue.renderer!.SharedMaterial);
        Assert.Equal((RgbaColour)Palette.Poppy, red.renderer.Properties.GetColour(Surface.Colour));
        Assert.Equal((RgbaColour)Palette.Ocean, blue.renderer.Properties.GetColour(Surface.Colour));
    }

    [Fact]
    public void Brick_with_new_textures_leaves_its_shared_material_and_keeps_its_colour()
    {
        KiroPlasticMaterial red = CreateBrick(static plastic => plastic.Decal = star);
        KiroPlasticMaterial blue = CreateBrick(static plastic => plastic.Decal = star);
        blue.Color = (RgbaColour)Palette.Ocean;
        var shared = GetShared(decal: star);

        blue.Decal = stripes;
        Assert.Equal(1, shared.Count);
        Assert.Equal((RgbaColour)Palette.Ocean, blue.renderer!.Properties.GetColour(Surface.Colour));
        Assert.Same(stripes, blue.renderer.SharedMaterial!.Properties.GetTexture(Surface.Decal));

        red.Decal = null;
        Assert.NotSame(shared, GetShared(decal: star));
    }

    [Fact]
    public void Shared_material_is_removed_with_its_last_user()
    {
        int oldCount = PlasticMaterialManager.Count;
        KiroPlasticMaterial material = CreateBrick(plastic => plastic.BumpMap = star);
        KiroPlasticMaterial copy = material.Object.Copy().Get<KiroPlasticMaterial>()!;
        Assert.Equal(oldCount + 1, PlasticMaterialManager.Count);
        Assert.Equal(2, GetShared(bumps: star).Count);

        material.Object.DestroyNow();
        Assert.Equal(oldCount + 1, PlasticMaterialManager.Count);

        copy.Object.DestroyNow();
        Assert.Equal(oldCount, PlasticMaterialManager.Count);
    }

    [Fact]
    public void Shared_materials_are_removed_when_the_world_ends()
    {
        CreateBrick(plastic => plastic.BumpMap = star);
        World.End();
        Assert.Equal(0, PlasticMaterialManager.Count);
    }

    [Fact]
    public void Removing_an_unshared_material_is_logged()
    {
        KiroPlasticMaterial unsharedMaterial = CreateBrick();
        PlasticMaterialManager.RemoveMaterial(unsharedMaterial);
        using var log = new LogRecorder();
        PlasticMaterialManager.RemoveMaterial(unsharedMaterial);
        Assert.Contains("Attempting to remove a material not added to cache (Brick)", log.Text);
    }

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
        using var log = new LogRecorder();
        var material = new SceneObject(name: "Nobody").Add<KiroPlasticMaterial>();
        Assert.Contains("[KiroPlasticMaterial::Init] Renderer is null", log.Text);

        material.Color = RgbaColour.Black;
        material.Decal = star;
        material.Object.DestroyNow();
        Assert.DoesNotContain("not added to cache", log.Text);
    }
}

using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SharedMaterialTests : PlasticMaterialFixture
{
    static readonly Texture stripes = CreateTexture();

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
        var log = new LogRecorder();
        PlasticMaterialManager.RemoveMaterial(unsharedMaterial);
        Assert.Contains("Attempting to remove a material not added to cache (Brick)", Assert.Single(log.Lines));
    }

    static PlasticMaterialManager.MaterialData GetShared(Texture? decal = null, Texture? bumps = null) =>
        PlasticMaterialManager.GetSharedMaterialData(new(decal, bumps, ShadowMap: null));
}

using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class AlternatingButtonTests : BrickMenuFixture
{
    readonly Texture[] prints = [.. Enumerable.Range(0, 2).Select(_ => Texture.FromPixels(width: 1, height: 1, new byte[4]))];
    readonly UiImage image;

    public AlternatingButtonTests() => image = button.Require<UiImage>();

    [Fact]
    public void Alternating_button_prints_its_bricks_in_turn()
    {
        var alternatingButton = button.Object.Add<AlternatingBrickUIElement>(element =>
        {
            element.brickPrefab = button.brickPrefab;
            element.buttonImage = image;
            element.alternatingSprites = prints;
            element.alternatingTextures = prints;
        });

        for (int i = 0; i < 4; i++)
        {
            var brick = alternatingButton.ItemDrop()!;
            Assert.Same(prints[i % 2], brick.Require<Renderer>().Material.Properties.GetTexture(Surface.Decal));
            Assert.Same(prints[(i + 1) % 2], image.Texture);
        }
    }

    [Fact]
    public void Alternating_button_supplies_different_bricks_in_turn()
    {
        SceneObject blue = Scenes.FindAll<BrickUIElement>().First(other => other != button).brickPrefab;
        var alternatingButton = button.Object.Add<AlternatingPrefabBrickUIElement>(element =>
        {
            element.buttonImage = image;
            element.alternatingSprites = prints;
            element.alternatingPrefabs = [button.brickPrefab, blue];
        });

        Assert.Equal(["Red", "Blue", "Red"], Enumerable.Range(0, 3).Select(_ => alternatingButton.ItemDrop()!.Name));
        Assert.Same(prints[1], image.Texture);
    }
}

using static Toybox.Engine.Tests.TestColours;

namespace Toybox.Engine.Tests;

public sealed class PortraitTests : IDisposable
{
    const int TextureWidth = 40;
    const int TextureHeight = 80;
    const float Margin = .1f;

    readonly SmallTestScreen screen = new();
    readonly Texture texture;

    /// <summary>Number of calls to the callback that customises the object in the portrait.</summary>
    int customisations;

    public PortraitTests()
    {
        var portrait = new Portrait
        {
            Width = TextureWidth,
            Height = TextureHeight,
            Yaw = 0,
            Pitch = 0,
            Margin = Margin,
            Customise = AddCards,
        };
        texture = portrait.CreateTexture();
    }

    public void Dispose() => screen.Dispose();

    [Fact]
    public void Portrait_is_rendered_with_the_next_frame_that_is_drawn()
    {
        World.Simulate(1);
        Assert.Equal(0, customisations);

        DrawFrame();
        Assert.Equal(1, customisations);
    }

    [Fact]
    public void Portrait_is_rendered_only_once()
    {
        DrawFrame();
        DrawFrame();

        Assert.Equal(1, customisations);
    }

    [Fact]
    public void Portrait_fills_its_texture_up_to_the_margin()
    {
        const int CentreX = TextureWidth / 2;
        const int CentreY = TextureHeight / 2;
        const int TopMargin = (int)(TextureHeight * Margin);
        const int RowInPicture = TopMargin + 4;
        const int RowInMargin = TopMargin - 4;

        DrawFrame();

        AssertNear(Red, texture.GetPixel(CentreX, RowInPicture));
        AssertNear(Blue, texture.GetPixel(CentreX, TextureHeight - RowInPicture));
        Assert.Equal(0, texture.GetPixel(CentreX, RowInMargin).Alpha);
        Assert.Equal(0, texture.GetPixel(1, CentreY).Alpha);
    }

    [Fact]
    public void Portrait_is_not_visible_on_the_screen() => screen.AssertShownAndTouchableAt(Black, 0, 0);

    void DrawFrame() => screen.Graphics.Renderer.Render(Quality.Low);

    // Customises the portrayed object: adds a red card directly above a blue one.
    void AddCards(SceneObject toy)
    {
        customisations++;
        AddCard(toy, Blue, y: 5);
        AddCard(toy, Red, y: 7);
    }

    static void AddCard(SceneObject toy, RgbaColour colour, float y) =>
        toy.AddChild("Card", new(3, y, 0)).Add<SpriteRenderer>(card => card.Colour = colour).Size = new(2);
}

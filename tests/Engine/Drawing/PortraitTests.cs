using static Toybox.Engine.Tests.TestColours;

namespace Toybox.Engine.Tests;

public sealed class PortraitTests
{
    [Fact]
    public void Portrait_is_rendered_once_and_fills_its_texture()
    {
        using var screen = new SmallTestScreen();
        int customisations = 0;
        var texture = new Portrait { Width = 40, Height = 80, Yaw = 0, Pitch = 0, Margin = .1f, Customise = AddCards }.CreateTexture();
        World.Simulate(1);
        Assert.Equal(0, customisations);

        screen.AssertShownAndTouchableAt(Black, 0, 0);

        screen.Graphics.Renderer.Render(Quality.Low);
        Assert.Equal(1, customisations);
        AssertNear(Red, texture.GetPixel(20, 12));
        AssertNear(Blue, texture.GetPixel(20, 68));
        Assert.Equal(0, texture.GetPixel(20, 4).Alpha);
        Assert.Equal(0, texture.GetPixel(1, 40).Alpha);

        void AddCards(SceneObject toy)
        {
            customisations++;
            AddCard(toy, Blue, y: 5);
            AddCard(toy, Red, y: 7);
        }
    }

    static void AddCard(SceneObject toy, RgbaColour colour, float y) =>
        toy.AddChild("Card", new(3, y, 0)).Add<SpriteRenderer>(card => card.Colour = colour).Size = new(2);
}

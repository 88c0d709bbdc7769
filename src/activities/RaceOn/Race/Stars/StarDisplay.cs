namespace Mobbi.RacingCars;

/// <summary>Builds the row of stars at the top of the screen, and the large number shown for each collected star.</summary>
static class StarDisplay
{
    const int StarCount = 10;
    const float StarSize = 54;

    public static (CollectableUITransitionController_GPRX Panel, CollectableUI_GPRX Stars) Build(UiRect canvas)
    {
        var shade = canvas.AddChild("Shade").FillParent().Add<UiImage>();
        shade.ReceivesTouches = false;
        var panel = AddPanel(canvas);
        var starPicture = new Portrait(Toy.Star(hasFace: false)) { Width = 128, Yaw = 0, Pitch = 0 }.CreateTexture();
        var number = AddImage(canvas, "Number", new Portrait(NumberModels.Create(1)).CreateTexture(), size: 300, new(0, 90));
        var stars = canvas.Add<CollectableUI_GPRX>(display =>
        {
            display.backgroundFadeImage = shade;
            display.numberImage = number;
            display.inactiveColor = RgbaColour.White.WithAlpha(.2f);
            display.numbers = [.. Enumerable.Range(1, StarCount).Select(CreateNumberTexture)];
            display.collectablesUi = [.. Enumerable.Range(0, StarCount).Select(AddStar)];
        });
        return (panel, stars);

        UiImage AddStar(int index)
        {
            const float MiddleIndex = (StarCount - 1) / 2f;
            return AddImage(panel.container, $"Star {index + 1}", starPicture, StarSize, new((index - MiddleIndex) * StarSize, 0));
        }
    }

    /// <summary>Adds the panel behind the stars, which slides in from above.</summary>
    static CollectableUITransitionController_GPRX AddPanel(UiRect canvas)
    {
        var plate = canvas.AddPanel("Plate", Palette.Night, new(StarCount * StarSize + 44, StarSize + 26), anchor: new(.5f, 1));
        plate.ReceivesTouches = false;
        return plate.Add<CollectableUITransitionController_GPRX>(panel =>
        {
            panel.container = plate.Rect;
            panel.revealedPosition = new(0, -14);
            panel.hiddenPosition = new(0, 350);
        });
    }

    static UiImage AddImage(UiRect parent, string name, Texture texture, float size, Vector2 position)
    {
        var image = parent.AddImage(name, texture, new(size), position);
        image.ReceivesTouches = false;
        return image;
    }

    static Texture CreateNumberTexture(int number) =>
        new Portrait(NumberModels.Create(number)) { Width = 320, Yaw = 0, Pitch = 0, Margin = .1f }.CreateTexture();
}

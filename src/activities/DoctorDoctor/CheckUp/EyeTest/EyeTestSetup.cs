using static Mobbi.DoctorDoctor.CheckupEyeTestController;

namespace Mobbi.DoctorDoctor;

/// <summary>Extension method that adds the eye test to the check-up scene.</summary>
static class EyeTestSetup
{
    /// <summary>Adds the eye chart with its icons, and the speech bubble that shows the requested icon.</summary>
    public static void AddEyeTest(this CheckupLayout layout)
    {
        var option = layout.AddOption("Eye test", EyeTestArt.Eye, SvgPictures.Render(Toy.Umbrella()), new(0xD2EEFB), Palette.Milk);
        var controller = option.Add<CheckupEyeTestController>();
        controller.option = option;
        controller.iconTypeReferences =
        [
            new(IconTypes.Umbrella, SvgPictures.Render(Toy.Umbrella(Palette.Ocean, Palette.Sky))),
            new(IconTypes.House, SvgPictures.Render(Toy.House())),
            new(IconTypes.Apple, SvgPictures.Render(Toy.Apple(Palette.Lime))),
            new(IconTypes.Star, SvgPictures.Render(Toy.GoldStar())),
            new(IconTypes.Raspberry, SvgPictures.Render(Toy.Raspberry())),
        ];
        controller.promptGroup = option.GetLayer("Behind").AddPicture("Bubble", EyeTestArt.SpeechBubble, new(440)).Rect;
        controller.prompt = controller.promptGroup.AddPicture("Wanted", texture: null, new(250), new(-22, 0));
        AddChartRow(iconCount: 2, iconSize: 320, y: 430);
        AddChartRow(iconCount: 2, iconSize: 270, y: 110);
        AddChartRow(iconCount: 3, iconSize: 240, y: -180);
        AddChartRow(iconCount: 4, iconSize: 195, y: -450);

        void AddChartRow(int iconCount, float iconSize, float y)
        {
            for (int i = 0; i < iconCount; i++)
            {
                Vector2 position = new((i - (iconCount - 1) / 2f) * iconSize * 1.13f, y);
                controller.icons.Add(AddIcon(controller, iconSize, position));
            }
        }
    }

    static CheckupEyeTestIcon AddIcon(CheckupEyeTestController controller, float size, Vector2 position)
    {
        var faintImage = controller.option.GetLayer("Play").AddImage("Chart picture", EyeTestArt.Eye, new(size), position);
        faintImage.Colour = new RgbaColour(.6f, .62f, .7f, Alpha: .36f);
        // Random taps on the picture do not delay the hint.
        faintImage.Add<IdleTimerExempt>();
        var icon = faintImage.Add<CheckupEyeTestIcon>();
        icon.checkupEyeTest = controller;
        icon.iconEmptyImage = faintImage;
        icon.iconImage = faintImage.Rect.AddPicture("Coloured", texture: null, new(size));
        return icon;
    }
}

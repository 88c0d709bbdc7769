using Quillmark.Vantaro;

namespace Toybox.Game;

/// <summary>The app's name, one brick for each letter, until the platform has started.</summary>
sealed class LaunchScene : Scene
{
    const string Title = "TOYBOX";

    // What the first splash begins with.
    static readonly Tint sky = new(.7176471f, .9137255f, .94509804f);

    static readonly Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Leaf, Palette.Ocean, Palette.Carrot, Palette.Plum];

    protected override void Build()
    {
        Add<Camera>().Background = sky;
        var root = Add<UiRoot>(name: "Screen");
        root.ReferenceSize = new(1280, 720);
        root.Rect.Add("Sky").Fill().With<UiImage>().Colour = sky;
        var picture = root.Rect.Add("Picture").Fill();
        for (int i = 0; i < Title.Length; i++) AddBrick(picture, i);
        picture.With<VantaroLaunchScreen>(screen => screen.canvasGroup = picture.With<UiGroup>());

        var language = Add<VantaroLanguage>();
        Add("Launch").With<VantaroLaunch>(launch => launch.language = language);
        Add<VantaroSeasonManager>();
        Add<VantaroButtonManager>();
        Add<VantaroLoadNextScene>().nextSceneName = "SCN_00_Splash_01_KiroMobbi";
    }

    static void AddBrick(UiRect on, int place)
    {
        var brick = on.Add($"{Title[place]}", new(160, 190), new((place - (Title.Length - 1) / 2f) * 164, place % 2 * 14));
        for (int peg = -1; peg <= 1; peg += 2)
            brick.AddPanel("Peg", colours[place].Mix(Palette.Night, .12f), new(56, 60), new(peg * 36, 8), new(.5f, 1));
        brick.AddPanel("Face", colours[place], new(160, 176), default, new(.5f, 0));
        var letter = brick.AddLabel("Letter", $"{Title[place]}", 128, new(150, 160), new(0, 6), new(.5f, 0));
        (letter.IsBold, letter.Colour) = (true, Palette.Milk);
    }
}

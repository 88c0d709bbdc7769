using Quillmark.UI.Splash;

namespace Mobbi.UI;

/// <summary>Fades the splash screen to its background colour, and then plays the logo animation.</summary>
public class QuillmarkSplashAnimation : Component
{
    const float ColourSeconds = .5f;

    public RgbaColour backgroundColor = new(.7176471f, .9137255f, .94509804f);

    public UiImage backgroundImage = null!;

    public SplashScreen splash = null!;

    public AnimatedSplash animatedSplash = null!;

    protected override void OnStarted()
    {
        splash.OnFadeOut += animatedSplash.StopAndFadeOut;
        backgroundImage.ColourTo(backgroundColor, ColourSeconds).WhenDone(() => NextFrame(animatedSplash.Play));
    }

    protected override void OnDestroyed() => splash.OnFadeOut -= animatedSplash.StopAndFadeOut;
}

using Quillmark.UI.Splash;

namespace Mobbi.UI;

/// <summary>Lets the maker's mark move once its ground has its colour, and go together with the splash.</summary>
public class QuillmarkSplashAnimation : Component
{
    const float Colouring = .5f;

    public Tint backgroundColor = new(.7176471f, .9137255f, .94509804f);

    public UiImage backgroundImage = null!;

    public SplashScreen splash = null!;

    public AnimatedSplash animatedSplash = null!;

    protected override void OnStarted()
    {
        splash.OnFadeOut += animatedSplash.StopAndFadeOut;
        backgroundImage.ColourTo(backgroundColor, Colouring).WhenDone(() => NextFrame(animatedSplash.Play));
    }

    protected override void OnDestroyed() => splash.OnFadeOut -= animatedSplash.StopAndFadeOut;
}

using Vantaro.Games;

namespace Quillmark.Vantaro;

/// <summary>Finishes the platform's start when its first picture is gone: from then on the app speaks the player's language.</summary>
public class VantaroLaunch : Component
{
    public VantaroLanguage language = null!;

    protected override void OnEnabled()
    {
        VantaroLaunchScreen.OnVantaroLaunchScreenAnimationComplete += Finish;
        VantaroGamesSdk.OverlayHidden += language.UpdateLanguage;
    }

    protected override void OnDisabled()
    {
        VantaroLaunchScreen.OnVantaroLaunchScreenAnimationComplete -= Finish;
        VantaroGamesSdk.OverlayHidden -= language.UpdateLanguage;
    }

    void Finish()
    {
        language.UpdateLanguage();
        VantaroGamesSdk.FinishLaunch();
    }
}

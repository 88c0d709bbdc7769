using Vantaro.Games;

namespace Quillmark.Vantaro;

/// <summary>Sets the app's language once the launch screen has faded out, and then completes the platform's launch.</summary>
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

using Vantaro.Games;

namespace Quillmark.Vantaro;

/// <summary>Completes the start of the platform after the launch screen, and then sets the app's language.</summary>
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

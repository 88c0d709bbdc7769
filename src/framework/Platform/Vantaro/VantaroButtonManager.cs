using Vantaro.Games;

namespace Quillmark.Vantaro;

/// <summary>
/// Shows and hides the access button, which opens the platform's own pages. Has no effect if the platform has no such button. There is only
/// one instance: any others destroy themselves.
/// </summary>
public class VantaroButtonManager : Component
{
    IAccessApi? accessApi;

    public static VantaroButtonManager? Instance { get => field.AliveOrNull(); private set; }

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        accessApi = VantaroGamesSdk.Instance.AccessApi;
        ShowVantaroButton();
    }

    protected override void OnEnabled() => VantaroGamesSdk.OverlayHidden += ShowVantaroButton;

    protected override void OnDisabled() => VantaroGamesSdk.OverlayHidden -= ShowVantaroButton;

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null;
        HideVantaroButton();
    }

    public void ShowVantaroButton()
    {
        if (accessApi is null) return;
        accessApi.ShowVantaroAccessButton();
        Log.Info("Vantaro button is now visible.");
    }

    public void HideVantaroButton()
    {
        if (accessApi is null) return;
        accessApi.HideVantaroAccessButton();
        Log.Info("Vantaro button is now hidden.");
    }
}

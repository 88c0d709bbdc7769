using Toybox.Toys.Effects;

namespace Mobbi.TrainSetGo;

/// <summary>Splashes mud onto the screen when the train drives through the muddy section of the track.</summary>
public class ScreenSplatEffect_TSG : ScreenSplat
{
    public static ScreenSplatEffect_TSG Instance { get; private set; } = null!;

    protected override void OnCreated() => Instance = this;

    public void ShowSplat() => TrySplat(MudColor);

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null!;
    }
}

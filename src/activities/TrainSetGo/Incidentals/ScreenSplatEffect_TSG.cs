using Toybox.Toys.Effects;

namespace Mobbi.TrainSetGo;

/// <summary>Mud on the lens, when the train runs through the wallow.</summary>
public class ScreenSplatEffect_TSG : ScreenSplat
{
    public static ScreenSplatEffect_TSG Instance { get; private set; } = null!;

    public void ShowSplat() => Splat(MudColor);

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null!;
    }
}

using Toybox.Toys.Effects;

namespace Mobbi.TrainSetGo;

/// <summary>Mud on the lens.</summary>
public class ScreenSplatEffect_TSG : ScreenSplat
{
    public void ShowSplat() => Splat(MudColor);
}

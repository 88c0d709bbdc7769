namespace Mobbi;

/// <summary>Lets fingers stray farther before they drag, on screens whose pixels are small.</summary>
public class DragTresholdController : Component
{
    /// <summary>Pixels on a screen of the reference density. It is always reckoned from these, so that several do not add up.</summary>
    public const float Threshold = 20;

    /// <summary>Pixels an inch.</summary>
    public float refMediumScreenDpi = 160;

    protected override void OnStarted() =>
        Pointers.DragThreshold = MathF.Max(Pointers.DragThreshold, (Threshold * Screen.Dpi / refMediumScreenDpi).Rounded());
}

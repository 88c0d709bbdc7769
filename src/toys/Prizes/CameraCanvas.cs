namespace Toybox.Toys.Prizes;

/// <summary>Shows a canvas in front of the main camera.</summary>
public sealed class CameraCanvas : Component
{
    protected override void OnStarted() => this.Require<UiRoot>().Camera = Camera.Main;
}

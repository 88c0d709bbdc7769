namespace Toybox.Toys.Prizes;

/// <summary>Assigns the main camera to a canvas, which is then drawn in front of the scene.</summary>
public sealed class CameraCanvas : Component
{
    protected override void OnStarted() => this.Require<UiRoot>().Camera = Camera.Main;
}

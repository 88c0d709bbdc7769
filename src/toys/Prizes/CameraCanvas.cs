namespace Toybox.Toys.Prizes;

/// <summary>Hangs a canvas before whichever camera looks at its scene.</summary>
public sealed class CameraCanvas : Component
{
    protected override void OnStarted() => this.Require<UiRoot>().Camera = Camera.Main;
}

namespace Toybox.Toys.Prizes;

/// <summary>Hangs a canvas before whichever camera looks at its scene.</summary>
public sealed class BeforeCamera : Component
{
    protected override void OnStarted() => this.The<UiRoot>().Camera = Camera.Main;
}

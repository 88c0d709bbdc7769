namespace Toybox.Framework.Tests;

/// <summary>Test scene that contains only a camera.</summary>
sealed class CameraScene : Scene
{
    protected override void Build() => Add<Camera>();
}

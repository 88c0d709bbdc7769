namespace Toybox.Framework.Tests;

/// <summary>Scene that contains nothing but a camera.</summary>
sealed class CameraScene : Scene
{
    protected override void Build() => Add<Camera>();
}

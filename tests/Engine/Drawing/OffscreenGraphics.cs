using Silk.NET.OpenGL;

namespace Toybox.Engine.Tests;

/// <summary>Test fixture that renders the world to textures of 320 x 180 pixels. Skips the test if OpenGL is not available.</summary>
sealed class OffscreenGraphics : IDisposable
{
    readonly Window window;

    public OffscreenGraphics()
    {
        World.Start();
        Screen.Resize(width: 320, height: 180);
        window = OpenWindow();
        Renderer = new(window.GL);
    }

    public FrameRenderer Renderer { get; }

    public void Dispose()
    {
        Renderer.Dispose();
        window.Dispose();
        Screen.Resize(width: 1280, height: 720);
    }

    /// <summary>Renders a frame, and returns a camera's image as a bitmap.</summary>
    public SkiaSharp.SKBitmap Capture(Camera camera, Quality? quality = null) =>
        FramebufferReader.Read(Renderer.Render(quality), camera);

    public void AssertHasNoError() => Assert.Equal(GLEnum.NoError, window.GL.GetError());

    static Window OpenWindow()
    {
        try { return new("Test", width: 64, height: 64, offscreen: true); }
        catch (Exception error) when (error is InvalidOperationException or DllNotFoundException)
        {
            Assert.Skip(error.Message);
            throw;
        }
    }
}

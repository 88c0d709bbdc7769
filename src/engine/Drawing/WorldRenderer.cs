using System.Diagnostics;
using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Renders the views of all cameras. Never modifies the world, so that the game behaves the same without a window.</summary>
public sealed class WorldRenderer : IDisposable
{
    // Time that a frame can spend on preparing portraits and waiting scenes. If it takes longer, the frame itself is not rendered.
    static readonly TimeSpan preparationBudget = TimeSpan.FromMilliseconds(20);

    // Offset of a sliding camera, in screen widths, up to which it fills most of the screen.
    const float MaxMainSlideOffset = .5f;

    readonly RenderResources resources;
    readonly CameraRenderer cameraRenderer;
    readonly PortraitRenderer portraits;
    readonly WaitingScenes waitingScenes;
    readonly OverlayRenderer overlays;
    Framebuffer? presentedFramebuffer;
    int preparationCount;

    public WorldRenderer(GL gl, Quality quality)
    {
        resources = new(gl, quality);
        cameraRenderer = new(gl, resources, quality);
        portraits = new(gl, cameraRenderer, quality);
        waitingScenes = new(gl, resources, cameraRenderer, quality);
        overlays = new(gl, resources.Textures);
        if (quality.IsSoftware) NativeHeap.RetainFreedMemory();
        Current = this;
    }

    /// <summary>Active renderer, or null if there is no window.</summary>
    internal static WorldRenderer? Current { get; private set; }

    /// <summary>
    /// Compiles the next shader that has not been compiled yet. Called after each frame, so that no single frame has to wait for many
    /// shaders.
    /// </summary>
    /// <returns>False if all shaders were already compiled.</returns>
    public bool CompileNext() => resources.Shaders.CompileNext();

    /// <summary>
    /// Renders a frame: first the cameras with a render texture, then the cameras that render to the screen, in the order of their
    /// <see cref="Camera.Depth"/>.
    /// </summary>
    public void Draw(Framebuffer framebuffer)
    {
        resources.RemoveUnused();
        bool isInTime = PrepareWithinBudget();
        // If the preparation took too long, the previous frame is shown again.
        bool canRepeatFrame = presentedFramebuffer == framebuffer;
        if (!isInTime && canRepeatFrame) return;
        presentedFramebuffer = framebuffer;
        DrawFrame(framebuffer);
    }

    void DrawFrame(Framebuffer framebuffer)
    {
        cameraRenderer.BeginFrame();
        DrawRenderTextures();
        var mainCamera = DrawScreenCameras(framebuffer);
        if (mainCamera is null) framebuffer.Clear();
        framebuffer.Resolve(mainCamera);
        DrawScreenOverlays(framebuffer);
        resources.Ui.DrawOverlay(framebuffer.Output, framebuffer.Width, framebuffer.Height);
    }

    /// <summary>Frees all GPU resources when a scene is left. They are uploaded again on their next use.</summary>
    public void ReleaseResources()
    {
        cameraRenderer.Clear();
        portraits.Release();
        resources.Clear();
    }

    public void Dispose()
    {
        portraits.Release();
        cameraRenderer.Dispose();
        waitingScenes.Dispose();
        overlays.Dispose();
        resources.Dispose();
        if (Current == this) Current = null;
    }

    /// <summary>Renders a camera to its render texture.</summary>
    internal void DrawTarget(Camera camera)
    {
        var target = camera.RenderTarget!;
        var framebuffer = resources.Targets.Get(target);
        var viewport = new Viewport(0, 0, target.Width, target.Height);
        cameraRenderer.Draw(camera, framebuffer, viewport);
        framebuffer.Resolve(camera);
        if (camera.Overlay is { } overlay) overlays.Draw(overlay, framebuffer, viewport);
    }

    /// <summary>Returns a copy of the image in a render texture, or null if no camera has rendered to it yet.</summary>
    internal Texture? Read(RenderTexture texture) =>
        resources.Targets.Find(texture) is { } framebuffer ? FramebufferReader.ReadTexture(framebuffer) : null;

    // Prepares portraits or waiting scenes. Returns false if this has taken so long that the frame would be late.
    bool PrepareWithinBudget()
    {
        long start = Stopwatch.GetTimestamp();
        PrepareAhead();
        return Scenes.LoadsImmediately || Stopwatch.GetElapsedTime(start) <= preparationBudget;
    }

    // Alternates between portraits and waiting scenes, so that no frame has to prepare both.
    void PrepareAhead()
    {
        if (!Scenes.LoadsImmediately) preparationCount++;
        bool isPortraitTurn = Scenes.LoadsImmediately || preparationCount % 2 == 0;
        if (isPortraitTurn) PortraitQueue.RenderPending(portraits);
        else waitingScenes.Prepare();
    }

    void DrawRenderTextures()
    {
        var cameras = Camera.All;
        for (int i = 0; i < cameras.Count; i++)
            if (cameras[i] is { RenderTarget: not null, DrawsEveryFrame: true, IsHidden: false } camera) DrawTarget(camera);
    }

    // Renders all cameras to the screen. Returns the camera whose focus range applies to the whole image.
    Camera? DrawScreenCameras(Framebuffer framebuffer)
    {
        Camera? mainCamera = null;
        for (int i = 0; i < Camera.All.Count; i++)
        {
            var camera = Camera.All[i];
            // A camera without layers only draws its overlay.
            if (camera.RenderTarget is not null || camera.LayerMask == 0 || camera.IsHidden) continue;
            cameraRenderer.Draw(camera, framebuffer, camera.PixelViewportIn(framebuffer.Width, framebuffer.Height));
            bool fillsMostOfScreen = MathF.Abs(camera.SlideOffset) <= MaxMainSlideOffset;
            if (mainCamera is null || camera.IsMain && fillsMostOfScreen) mainCamera = camera;
        }
        return mainCamera;
    }

    void DrawScreenOverlays(Framebuffer framebuffer)
    {
        for (int i = 0; i < Camera.All.Count; i++)
        {
            if (Camera.All[i] is { RenderTarget: null, IsHidden: false, Overlay: { } overlay } camera)
                overlays.Draw(overlay, framebuffer, camera.PixelViewportIn(framebuffer.Width, framebuffer.Height));
        }
    }
}

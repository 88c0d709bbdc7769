using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Renders the view of a camera in several passes: shadows, opaque objects, and blended objects.</summary>
sealed class CameraRenderer : IDisposable
{
    // Factor by which portraits are treated as larger when their level of detail is selected, since they are rendered only once.
    const int PortraitDetail = 3;

    readonly GL gl;
    readonly Quality quality;
    readonly RenderQueue queue = new();
    readonly SceneCollector collector;
    readonly Lighting lighting = new();
    readonly ShadowsByWorld shadowsByWorld;
    readonly OpaquePass opaquePass;
    readonly BlendedPass blendedPass;
    int frame;

    public CameraRenderer(GL gl, RenderResources resources, Quality quality)
    {
        this.gl = gl;
        this.quality = quality;
        collector = new(queue);
        shadowsByWorld = new(gl, resources, quality);
        var models = new ModelPass(resources, quality);
        var mask = new StencilMask(gl);
        opaquePass = new(gl, resources.Shaders, models, mask);
        blendedPass = new(gl, resources, quality, models, mask);
    }

    /// <summary>Starts a new frame. Must be called before the first camera is drawn.</summary>
    public void BeginFrame()
    {
        frame++;
        // Otherwise, the queue would keep the meshes of unloaded scenes in memory.
        if (frame % MeshCache.MaxUnusedFrames == 0) queue.ReleaseMeshes();
    }

    /// <summary>Renders the view of a camera to an area of a framebuffer.</summary>
    /// <param name="viewport">Target area of the framebuffer, in pixels.</param>
    public void Draw(Camera camera, Framebuffer framebuffer, Viewport viewport)
    {
        var scene = camera.Object.Scene;
        var portrait = scene as PortraitScene;
        ViewFrustum frustum = new(camera, GetDetailHeight(viewport, portrait));
        lighting.Update(camera);
        shadowsByWorld.Select(scene, frame);
        var shadows = shadowsByWorld.Current;
        int shadowFrame = GetShadowFrame(camera);
        collector.Collect(portrait?.Renderers ?? FrustumCulling.Renderers, new(frustum, lighting, quality),
            includesShadows: shadows.IsUpdateDue(shadowFrame, lighting));
        ResetDrawingState();
        if (queue.HasLitObjects) shadows.Update(shadowFrame, lighting, queue);
        // Ensures that the maps are updated as soon as an object comes into view.
        else shadows.Invalidate();
        DrawPasses(new(frustum, queue, lighting, shadows, viewport.Height), framebuffer, viewport, scissor: viewport);
    }

    /// <summary>Warms up the shaders of a scene before it is shown, by drawing some of its objects to a single pixel.</summary>
    /// <param name="sprites">All sprites of the scene, including disabled ones that may appear later.</param>
    public void WarmUpShaders(Camera camera, Framebuffer framebuffer, ShaderWarmUp warmUp, IReadOnlyList<SpriteRenderer> sprites)
    {
        Viewport onePixel = new(X: 0, Y: 0, Width: 1, Height: 1);
        var viewport = camera.PixelViewport;
        ViewFrustum frustum = new(camera);
        lighting.Update(camera);
        collector.Collect(FrustumCulling.Renderers, new(frustum, lighting, quality), includesShadows: false);
        queue.TransparentDraws.AddDisabled(sprites);
        ResetDrawingState();
        RenderView view = new(frustum, queue, lighting, shadowsByWorld.Current, viewport.Height, warmUp);
        DrawPasses(view, framebuffer, viewport, scissor: onePixel);
    }

    /// <summary>Releases the meshes and shadow maps of unloaded scenes.</summary>
    public void Clear()
    {
        shadowsByWorld.Reset();
        queue.ReleaseMeshes();
    }

    public void Dispose()
    {
        shadowsByWorld.Dispose();
        opaquePass.Dispose();
        blendedPass.Dispose();
    }

    // Returns the image height by which the levels of detail are selected, in pixels.
    static int GetDetailHeight(Viewport viewport, PortraitScene? portrait) =>
        (int)viewport.Height * (portrait is null ? 1 : PortraitDetail);

    // Returns the frame number that decides whether the shadows are updated. Two worlds that are side by side have different numbers, so
    // that their shadows are not updated in the same frame.
    int GetShadowFrame(Camera camera) => camera.SlideOffset > 0 ? frame + 1 : frame;

    void ResetDrawingState()
    {
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        gl.Disable(EnableCap.Blend);
    }

    // The scissor rectangle limits the area that is modified.
    void DrawPasses(in RenderView view, Framebuffer framebuffer, Viewport viewport, Viewport scissor)
    {
        if (view.Queue.HasLitObjects) view.Shadows.Bind();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer.DrawTarget);
        gl.Viewport((int)viewport.X, (int)viewport.Y, (uint)viewport.Width, (uint)viewport.Height);
        gl.Scissor((int)scissor.X, (int)scissor.Y, (uint)scissor.Width, (uint)scissor.Height);
        gl.Enable(EnableCap.ScissorTest);
        if (!view.Camera.SharesDepth) Clear(view.Camera.Background);
        opaquePass.Draw(view);
        blendedPass.Draw(view);
        gl.Disable(EnableCap.ScissorTest);
    }

    // Clears the depth buffer and, if there is a background colour, the image.
    void Clear(RgbaColour? background)
    {
        if (background is not { } colour)
        {
            gl.Clear(ClearBufferMask.DepthBufferBit);
            return;
        }
        gl.ClearColor(colour.Red * colour.Alpha, colour.Green * colour.Alpha, colour.Blue * colour.Alpha, colour.Alpha);
        gl.Clear(ClearBufferMask.DepthBufferBit | ClearBufferMask.ColorBufferBit);
    }
}

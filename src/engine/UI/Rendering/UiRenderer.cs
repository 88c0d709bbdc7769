using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Renders all user interfaces. Those with a camera are part of its image; overlays are drawn on top of the finished frame.
/// </summary>
sealed class UiRenderer : IDisposable
{
    // Texture that is drawn during the warm-up, so that the driver is also prepared for large textures outside the atlas.
    static readonly Texture oversizedTexture = Texture.FromDrawing(UiAtlasPages.MaxImageWidth + 1, height: 3, static _ => { });

    readonly GL gl;
    readonly UiBatch batch;
    readonly UiPainter painter;

    /// <summary>Creates a renderer for all user interfaces.</summary>
    /// <param name="getRenderedTexture">Returns the OpenGL texture of a render texture.</param>
    public UiRenderer(GL gl, ShaderCache shaders, Func<RenderTexture, uint> getRenderedTexture)
    {
        this.gl = gl;
        batch = new(gl, shaders, getRenderedTexture);
        painter = new(batch);
    }

    /// <summary>Whether the current frame only serves to warm up the graphics driver.</summary>
    public bool IsWarmUp { get; set; }

    /// <summary>Draws all overlays: the user interfaces without a camera.</summary>
    /// <param name="target">OpenGL name of the target framebuffer.</param>
    public void DrawOverlay(uint target, int width, int height)
    {
        if (!HasRootFor(camera: null)) return;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        SetBlending();
        var pixelsToClip = Matrix4x4.CreateScale(2f / Screen.Width, 2f / Screen.Height, 0) * Matrix4x4.CreateTranslation(-1, -1, 0);
        var screenView = new UiView(pixelsToClip, PixelsPerUnit: 1, IsFlat: true);
        for (int i = 0; i < Ui.Roots.Count; i++)
        {
            var root = Ui.Roots[i];
            if (root.Camera.AliveOrNull() is null && root.IsOnScreen) Paint(root, screenView);
        }
        batch.Flush();
        gl.Disable(EnableCap.Blend);
    }

    /// <summary>Draws a user interface as part of a camera's image. Objects closer to the camera cover it.</summary>
    /// <param name="view">View-projection matrix.</param>
    /// <param name="height">Height of the image, in pixels.</param>
    public void Draw(UiRoot root, Camera camera, in Matrix4x4 view, float height)
    {
        gl.Disable(EnableCap.CullFace);
        SetBlending();
        gl.DepthFunc(DepthFunction.Lequal);
        // The elements do not write their depth, since they are all in one plane and would flicker.
        gl.DepthMask(false);
        DrawInFrontOfCamera(root, camera, view, height);
        gl.DepthFunc(DepthFunction.Less);
    }

    /// <summary>Draws the user interfaces in front of a camera into the depth buffer, so that depth of field does not blur them.</summary>
    public void DrawDepth(Camera camera, in Matrix4x4 view, float height)
    {
        if (!HasRootFor(camera)) return;
        gl.Disable(EnableCap.CullFace);
        SetBlending();
        gl.DepthFunc(DepthFunction.Lequal);
        gl.DepthMask(true);
        gl.ColorMask(false, false, false, false);
        for (int i = 0; i < Ui.Roots.Count; i++)
        {
            if (Ui.Roots[i].Camera == camera) DrawInFrontOfCamera(Ui.Roots[i], camera, view, height);
        }
        gl.ColorMask(true, true, true, true);
        gl.DepthMask(false);
        gl.DepthFunc(DepthFunction.Less);
        gl.Enable(EnableCap.CullFace);
    }

    /// <summary>Preloads the images and glyphs of a graphic or a mask into the atlas before it is first shown.</summary>
    public void WarmUp(UiRoot root, Component component)
    {
        if (!component.IsAlive || batch.Atlas.IsNearlyFull) return;
        var camera = root.Camera.AliveOrNull();
        float pixelsPerUnit = camera is null ? 1 : GetPixelsPerUnit(root, camera, camera.PixelViewport.Height);
        batch.WarmUp(component, new(Matrix4x4.Identity, pixelsPerUnit, IsFlat: camera is null));
    }

    /// <inheritdoc cref="UiAtlas.EndFrame"/>
    public void RemoveUnused() => batch.Atlas.EndFrame();

    /// <inheritdoc cref="UiAtlas.Reset"/>
    public void Clear() => batch.Atlas.Reset();

    public void Dispose() => batch.Dispose();

    // Whether there is a user interface in front of the camera or, if the camera is null, an overlay on the screen.
    static bool HasRootFor(Camera? camera)
    {
        for (int i = 0; i < Ui.Roots.Count; i++)
        {
            if (Ui.Roots[i].Camera.AliveOrNull() == camera) return true;
        }
        return false;
    }

    void DrawInFrontOfCamera(UiRoot root, Camera camera, in Matrix4x4 view, float height)
    {
        if (!camera.SharesWorldWith(root.Object)) return;
        Paint(root, new(view, GetPixelsPerUnit(root, camera, height), IsFlat: false));
        batch.Flush();
    }

    static float GetPixelsPerUnit(UiRoot root, Camera camera, float height) =>
        camera.ProjectionScale * height / 2 / root.GetProjectionDivisor(camera);

    void SetBlending()
    {
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    void Paint(UiRoot root, in UiView view)
    {
        batch.Begin(view);
        // While a scene slides across the screen, its user interface is clipped to the scene's area, so that hidden parts do not appear on
        // the next scene.
        bool isSliding = view.IsFlat && root.SlidePixels != 0;
        batch.Clip = isSliding ? new(root.Transform.WorldToLocal, root.Rect.Area) : UiClip.None;
        if (IsWarmUp) batch.AddImage(oversizedTexture, root.Rect.Area, RgbaColour.White);
        painter.Draw(root);
    }
}

using System.Diagnostics;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// Renders the world from the view of its cameras: first shadows, then opaque models, the sky, decals, and finally flat and transparent
/// objects from back to front. It never modifies the world, so gameplay is the same without a window.
/// </summary>
public sealed class WorldRenderer : IDisposable
{
    // Half the width of the soft edge of a shadow, in units.
    const float Penumbra = .15f;

    // Minimum alpha at which a pixel of a flat renderer counts as opaque. Opaque pixels cut holes and write their depth.
    const float DepthAlphaThreshold = .5f;

    // Minimum width and height of the framebuffer for portraits, in pixels.
    const int MinPortraitSize = 512;

    // Factor by which portraits are treated as larger when their level of detail is selected, since they are rendered only once.
    const int PortraitDetail = 3;

    // Length of the arrays for point lights in toy.frag.
    const int MaxLamps = 4;

    // Time that a frame can spend on preparing portraits and waiting scenes. If it takes longer, the frame itself is not rendered.
    static readonly TimeSpan frameBudget = TimeSpan.FromMilliseconds(20);

    static readonly string[] lampPositionNames = [.. Enumerable.Range(0, MaxLamps).Select(static i => $"lampPositions[{i}]")];
    static readonly string[] lampLightNames = [.. Enumerable.Range(0, MaxLamps).Select(static i => $"lampLights[{i}]")];

    readonly GL gl;
    readonly Quality quality;
    readonly ShaderCache shaders;
    readonly MeshCache meshes;
    readonly TextureCache textures;
    readonly SpriteBatchRenderer sprites;
    readonly SpriteBatch batch = new();
    readonly RenderQueue queue;
    readonly Lighting lighting = new();
    readonly ShaderProgram[] toyShaders;
    readonly ShaderProgram depthShader;
    readonly ShaderProgram skyShader;
    readonly ShaderProgram haloShader;
    readonly UiRenderer ui;
    readonly RenderTargetCache targets;
    readonly Framebuffer warmUpTarget;

    // Vertex array for shaders that calculate their vertices instead of reading them from a buffer.
    readonly uint emptyVertexArray;

    // If two worlds are visible, the shadows of both are swapped for each camera.
    Shadows shadows;
    Shadows previousShadows;

    Framebuffer? portraitFramebuffer;
    Framebuffer? presentedFramebuffer;

    // Not null only while a waiting scene is drawn off the screen.
    ShaderWarmUp? warmUp;

    int frame;
    int preparationCount;
    int shadowsSwappedFrame;

    public WorldRenderer(GL gl, Quality quality)
    {
        this.gl = gl;
        this.quality = quality;
        shaders = new(gl);
        meshes = new(gl, quality.FlushInterval);
        textures = new(gl, quality.DecalCellWidth);
        queue = new(quality);
        toyShaders = [.. Enum.GetValues<ShaderVariant>().Select(variant => shaders.Get("toy.vert", "toy.frag", Defines(variant)))];
        depthShader = shaders.Get("depth.vert", "depth.frag");
        skyShader = shaders.Get("screen.vert", "sky.frag");
        haloShader = shaders.Get("halo.vert", "halo.frag");
        shadows = new(gl, shaders, quality);
        previousShadows = new(gl, shaders, quality);
        sprites = new(gl, shaders, textures);
        targets = new(gl, quality);
        textures.RenderTargetProvider = texture => targets.Find(texture)?.ColourTexture ?? 0;
        ui = new(gl, shaders, textures.RenderTargetProvider);
        emptyVertexArray = gl.GenVertexArray();
        warmUpTarget = new(gl, width: 2, height: 2, quality with { HasDepthOfField = false });
        if (quality.FlushInterval > 0) NativeHeap.RetainFreedMemory();
        Current = this;

        string Defines(ShaderVariant variant) =>
            $"#define SHADOW_SAMPLES {quality.ShadowSamples}\n#define {variant.ToString().ToUpperInvariant()}";
    }

    /// <summary>The active renderer, or null if there is no window.</summary>
    internal static WorldRenderer? Current { get; private set; }

    /// <summary>Whether software rendering is used, because there is no graphics card.</summary>
    internal bool IsSoftware => quality.FlushInterval > 0;

    /// <summary>Number of instances, meshes and triangles that were drawn for opaque models in the last frame.</summary>
    public (int Parts, int Meshes, int Triangles) Statistics
    {
        get
        {
            int instanceCount = 0;
            int meshCount = 0;
            int triangleCount = 0;
            foreach (var variant in Enum.GetValues<ShaderVariant>())
            {
                instanceCount += queue[variant].InstanceCount;
                meshCount += queue[variant].Batches.Count;
                triangleCount += queue[variant].TriangleCount;
            }
            return (instanceCount, meshCount, triangleCount);
        }
    }

    /// <summary>
    /// Compiles the next shader that has not been used yet. Called after each frame, so that neither the first frame nor a later one has to
    /// wait for many shaders.
    /// </summary>
    /// <returns>False if all shaders were already compiled.</returns>
    public bool CompileNext() => shaders.CompileNext();

    /// <summary>
    /// Renders a frame: first the cameras with a render texture, then the cameras that render to the screen, in the order of <see
    /// cref="Camera.Depth"/>.
    /// </summary>
    public void Draw(Framebuffer framebuffer)
    {
        meshes.RemoveUnused();
        textures.RemoveUnused();
        targets.RemoveUnused();
        ui.RemoveUnused();
        long start = Stopwatch.GetTimestamp();
        PrepareAhead();
        // If the preparation took too long, the previous frame is shown again.
        if (presentedFramebuffer == framebuffer && !Scenes.LoadsImmediately && Stopwatch.GetElapsedTime(start) > frameBudget) return;
        presentedFramebuffer = framebuffer;
        frame++;
        // The lists would otherwise keep the meshes of unloaded scenes.
        if (frame % MeshCache.MaxUnusedFrames == 0) queue.ReleaseMeshes();
        var cameras = Camera.All;
        for (int i = 0; i < cameras.Count; i++)
            if (cameras[i] is { RenderTarget: not null, DrawsEveryFrame: true, IsHidden: false } camera) DrawTarget(camera);
        var mainCamera = DrawScreenCameras(framebuffer);
        if (mainCamera is null)
        {
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer.DrawTarget);
            gl.ClearColor(0, 0, 0, 1);
            gl.Clear(ClearBufferMask.ColorBufferBit);
        }
        framebuffer.Resolve(mainCamera);
        for (int i = 0; i < cameras.Count; i++)
            if (cameras[i] is { RenderTarget: null, IsHidden: false, Overlay: { } overlay })
                DrawOverlay(overlay, framebuffer, PixelViewportOf(cameras[i], framebuffer));
        ui.DrawOverlay(framebuffer.Output, framebuffer.Width, framebuffer.Height);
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
            Draw(camera, framebuffer, PixelViewportOf(camera, framebuffer));
            bool fillsMostOfScreen = MathF.Abs(camera.SlideOffset) <= .5f;
            if (mainCamera is null || camera.IsMain && fillsMostOfScreen) mainCamera = camera;
        }
        return mainCamera;
    }

    // Alternates between portraits and waiting scenes, so that no frame has to prepare both.
    void PrepareAhead()
    {
        if (!Scenes.LoadsImmediately) preparationCount++;
        bool isPortraitTurn = Scenes.LoadsImmediately || preparationCount % 2 == 0;
        if (isPortraitTurn) PortraitQueue.RenderPending(this);
        else UploadPending();
    }

    void UploadPending()
    {
        for (int i = 0; i < Scenes.Loaded.Count; i++)
        {
            if (Scenes.Loaded[i] is not { IsOnScreen: false, UploadQueue: { } uploads } scene) continue;
            uploads.UploadNext(meshes, textures, ui);
            if (uploads is { IsDone: true, WarmUp.IsDone: false } && !Portrait.IsAnyPending && !Camera.IsAnySceneSliding)
                DrawWarmUpFrame(scene, uploads);
        }
    }

    // Draws a waiting scene to warm up its shaders. A single pixel is sufficient, and the scissor test excludes all others.
    void DrawWarmUpFrame(Scene scene, UploadQueue uploads)
    {
        warmUp = uploads.WarmUp;
        ui.IsWarmUp = true;
        warmUp.Begin();
        for (int i = 0; i < Camera.All.Count; i++)
        {
            bool drawsToScreen = Camera.All[i] is { RenderTarget: null, LayerMask: not 0 };
            if (drawsToScreen && Camera.All[i].Object.Scene == scene) WarmUpCamera(Camera.All[i], uploads.Sprites);
        }
        warmUp.End();
        warmUp = null;
        ui.IsWarmUp = false;
    }

    void WarmUpCamera(Camera camera, IReadOnlyList<SpriteRenderer> sprites)
    {
        ViewFrustum view = new(camera);
        lighting.Update(camera);
        queue.Fill(FrustumCulling.Renderers, lighting.Lamps, lighting.ShadowBounds, view, shadows: false);
        queue.AddDisabled(sprites);
        ResetDrawingState();
        DrawCamera(camera, warmUpTarget, view, camera.PixelViewport, new(0, 0, 1, 1));
    }

    // Whether to draw the next object. False only during a warm-up, which is spread over many frames.
    bool IsDrawDue() => warmUp is null || warmUp.TryStartDraw();

    /// <summary>Frees all graphics resources. Called when a scene is left. Resources that are still needed are uploaded again.</summary>
    public void ReleaseResources()
    {
        shadows.AssignTo(0);
        previousShadows.AssignTo(0);
        ReleasePortraitFramebuffer();
        queue.ReleaseMeshes();
        meshes.Clear();
        textures.Clear();
        ui.Clear();
    }

    public void Dispose()
    {
        ReleaseResources();
        foreach (var resource in (IDisposable[])[shaders, shadows, previousShadows, sprites, ui, targets, warmUpTarget]) resource.Dispose();
        gl.DeleteVertexArray(emptyVertexArray);
        if (Current == this) Current = null;
    }

    /// <summary>Renders a camera to its render texture.</summary>
    internal void DrawTarget(Camera camera)
    {
        var target = camera.RenderTarget!;
        var framebuffer = targets.Get(target);
        Draw(camera, framebuffer, new(0, 0, target.Width, target.Height));
        framebuffer.Resolve(camera);
        if (camera.Overlay is { } overlay) DrawOverlay(overlay, framebuffer, new(0, 0, target.Width, target.Height));
    }

    /// <summary>Renders a portrait.</summary>
    /// <param name="pixels">Receives the image: four bytes per pixel, row by row from the bottom.</param>
    internal void Draw(PortraitScene portrait, Span<byte> pixels)
    {
        var target = portrait.Camera.RenderTarget!;
        Draw(portrait.Camera, FramebufferFor(target), new(0, 0, target.Width, target.Height));
        Read(portraitFramebuffer!, target.Width, target.Height, pixels);
    }

    /// <summary>Returns a copy of the image in a render texture, or null if no camera has rendered to it yet.</summary>
    internal Texture? Read(RenderTexture texture) => targets.Find(texture) is { } framebuffer ? Read(framebuffer) : null;

    // The framebuffer never shrinks, since recreating it takes longer than rendering many portraits.
    Framebuffer FramebufferFor(RenderTexture target)
    {
        if (portraitFramebuffer is { } existing && existing.Width >= target.Width && existing.Height >= target.Height) return existing;
        int width = Math.Max(target.Width, portraitFramebuffer?.Width ?? MinPortraitSize);
        int height = Math.Max(target.Height, portraitFramebuffer?.Height ?? MinPortraitSize);
        ReleasePortraitFramebuffer();
        portraitFramebuffer = new(gl, width, height, quality with { HasDepthOfField = false, Samples = 1 });
        return portraitFramebuffer;
    }

    void ReleasePortraitFramebuffer()
    {
        portraitFramebuffer?.Dispose();
        portraitFramebuffer = null;
    }

    unsafe void Read(Framebuffer framebuffer, int width, int height, Span<byte> pixels)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer.Output);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        fixed (byte* first = pixels) gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, first);
    }

    Texture Read(Framebuffer framebuffer)
    {
        var pixels = new byte[framebuffer.Width * framebuffer.Height * 4];
        Read(framebuffer, framebuffer.Width, framebuffer.Height, pixels);
        var info = new SKImageInfo(framebuffer.Width, framebuffer.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        // OpenGL stores the lowest row first, so the image is flipped.
        return Texture.FromDrawing(framebuffer.Width, framebuffer.Height, canvas =>
        {
            using var image = SKImage.FromPixelCopy(info, pixels);
            canvas.Scale(1, -1, 0, info.Height / 2f);
            canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default);
        });
    }

    static Vector4 PixelViewportOf(Camera camera, Framebuffer framebuffer) => camera.PixelViewportIn(framebuffer.Width, framebuffer.Height);

    void Draw(Camera camera, Framebuffer framebuffer, Vector4 viewport)
    {
        var portrait = camera.Object.Scene as PortraitScene;
        int detailHeight = (int)viewport.W * (portrait is null ? 1 : PortraitDetail);
        ViewFrustum view = new(camera, detailHeight);
        lighting.Update(camera);
        SelectShadowsOf(camera.Object.Scene);
        // If two worlds are side by side, their shadows are updated in different frames.
        int shadowFrame = camera.SlideOffset > 0 ? frame + 1 : frame;
        bool isShadowMapDue = shadows.IsShadowMapDue(shadowFrame, lighting);
        bool isOcclusionMapDue = shadows.IsOcclusionMapDue(shadowFrame, lighting);
        queue.Fill(portrait?.Renderers ?? FrustumCulling.Renderers, lighting.Lamps, lighting.ShadowBounds, view,
            shadows: isShadowMapDue || isOcclusionMapDue);

        ResetDrawingState();
        if (queue.HasLitObjects)
        {
            if (isShadowMapDue) shadows.DrawShadowMap(lighting, queue, meshes, depthShader);
            if (isOcclusionMapDue) shadows.DrawOcclusionMap(lighting, queue, meshes);
        }
        // Ensures that the maps are updated as soon as an object comes into view.
        else shadows.Invalidate();
        DrawCamera(camera, framebuffer, view, viewport, viewport);
    }

    void ResetDrawingState()
    {
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        gl.Disable(EnableCap.Blend);
    }

    // The scissor rectangle limits the area that is modified.
    void DrawCamera(Camera camera, Framebuffer framebuffer, in ViewFrustum view, Vector4 viewport, Vector4 scissor)
    {
        if (queue.HasLitObjects) shadows.Bind();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer.DrawTarget);
        gl.Viewport((int)viewport.X, (int)viewport.Y, (uint)viewport.Z, (uint)viewport.W);
        gl.Scissor((int)scissor.X, (int)scissor.Y, (uint)scissor.Z, (uint)scissor.W);
        gl.Enable(EnableCap.ScissorTest);
        if (!camera.SharesDepth) Clear(camera.Background);
        DrawOpaquePass(camera, view);
        DrawBlendedPass(camera, view, viewport.W);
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

    void DrawOpaquePass(Camera camera, in ViewFrustum view)
    {
        for (var variant = ShaderVariant.Lit; variant < ShaderVariant.Decal; variant++) DrawToys(variant, queue[variant], camera, view);
        if (camera.Background is null && camera.DrawsSky && !camera.SharesDepth && IsDrawDue()) DrawSky(camera);
        bool hasMasks = queue[MaskMode.Hole].Batches.Count > 0 || queue[MaskMode.Outside].Batches.Count > 0
            || queue[MaskMode.Inside].Batches.Count > 0;
        if (hasMasks) DrawMasked(camera, view);
    }

    // Draws everything that is blended with the opaque objects: fading levels of detail, decals, flat and transparent objects, and halos.
    void DrawBlendedPass(Camera camera, in ViewFrustum view, float height)
    {
        gl.Enable(EnableCap.Blend);
        // Blending leaves the alpha channel of the image opaque.
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.DepthMask(false);
        DrawToys(ShaderVariant.Lit, queue.Fading, camera, view);
        DrawDecals(camera, view);
        DrawTransparentPass(camera, view, height);
        if (IsDrawDue()) ui.DrawDepth(camera, view.Matrix, height);
        if ((lighting.LampLight != Vector3.Zero || Glow.All.Count > 0) && IsDrawDue()) DrawHalos(camera, view.Matrix);
        if (quality.HasDepthOfField && warmUp is null) DrawTransparentDepth(camera, view.Matrix);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
    }

    void SelectShadowsOf(Scene scene)
    {
        int world = scene.IsIsolated ? scene.Number : 0;
        if (shadows.WorldId == world) return;
        (shadows, previousShadows) = (previousShadows, shadows);
        // The other maps are outdated unless they were used in the last frame.
        bool isStale = frame - shadowsSwappedFrame > 1;
        if (shadows.WorldId != world || isStale) shadows.AssignTo(world);
        shadowsSwappedFrame = frame;
    }

    void DrawToys(ShaderVariant variant, DrawList list, Camera camera, in ViewFrustum view)
    {
        if (list.Batches.Count == 0 || !IsDrawDue()) return;
        UseShader(ShaderFor(variant), camera, view);
        if (warmUp is null) meshes.Draw(list);
        else meshes.Draw(list.Batches[0]);
    }

    ShaderProgram ShaderFor(ShaderVariant variant) =>
        toyShaders[(int)variant].GetVariant("CAUSTICS", lighting.Caustics > 0).GetVariant("PROJECTOR", lighting.Projector is not null);

    // The sky is drawn after the opaque models, so that only the uncovered pixels are shaded.
    void DrawSky(Camera camera)
    {
        float stars = lighting.SkyEffects.X;
        float lightShafts = lighting.SkyEffects.Y;
        float aurora = lighting.SkyEffects.Z;
        var shader = skyShader.GetVariant("STARS", stars > 0).GetVariant("LIGHT_SHAFTS", lightShafts > 0).GetVariant("AURORA", aurora > 0);
        shader.Use();
        shader.Set("aspect", camera.Aspect);
        if (camera.Sky?.Properties is { } sky) SetSkyOfTwoColours(shader, sky, camera);
        else SetSkyOfLighting(shader, camera);
        gl.Disable(EnableCap.CullFace);
        gl.BindVertexArray(emptyVertexArray);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        gl.Enable(EnableCap.CullFace);
    }

    static void SetSkyOfTwoColours(ShaderProgram shader, MaterialProperties sky, Camera camera)
    {
        var transform = camera.Transform;
        shader.Set("top", sky.GetVector(SkyProperties.TopColour).AsVector3());
        shader.Set("bottom", sky.GetVector(SkyProperties.BottomColour).AsVector3());
        shader.Set("gradient", new Vector3(1, sky.GetFloat(SkyProperties.EndTop), sky.GetFloat(SkyProperties.StartBottom)));
        shader.Set("cameraTilt", new Vector4(transform.Forward.Y, transform.Up.Y, transform.Right.Y, 1 / camera.ProjectionScale));
    }

    void SetSkyOfLighting(ShaderProgram shader, Camera camera)
    {
        // If the camera looks down, the horizon would be above the image.
        const float MaxHorizon = .9f;
        shader.Set("top", lighting.SkyTop);
        shader.Set("middle", lighting.SkyMiddle);
        shader.Set("bottom", lighting.SkyBottom);
        shader.Set("gradient", Vector3.Zero);
        shader.Set("horizon", MathF.Min(GetHorizon(camera), MaxHorizon) - lighting.SkyBottomOffset);
        shader.Set("glow", lighting.SkyGlow);
        shader.Set("glowPosition", lighting.SkyGlowPosition);
        shader.Set("effects", lighting.SkyEffects);
        shader.SetTime();
    }

    // Draws the models that cut holes into others, and the models that are visible only inside or only outside of these holes.
    void DrawMasked(Camera camera, in ViewFrustum view)
    {
        gl.Enable(EnableCap.StencilTest);
        gl.ClearStencil(0);
        gl.Clear(ClearBufferMask.StencilBufferBit);
        gl.ColorMask(false, false, false, false);
        MarkHoles(camera, view);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Keep);
        gl.StencilFunc(StencilFunction.Equal, 1, 1);
        ClearDepthInHoles(camera, view);
        gl.ColorMask(true, true, true, true);

        DrawToys(ShaderVariant.InstanceMaterial, queue[MaskMode.Inside], camera, view);
        gl.StencilFunc(StencilFunction.Notequal, 1, 1);
        DrawToys(ShaderVariant.InstanceMaterial, queue[MaskMode.Outside], camera, view);
        gl.Disable(EnableCap.StencilTest);
    }

    // Marks the visible parts of the holes in the stencil buffer.
    void MarkHoles(Camera camera, in ViewFrustum view)
    {
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
        gl.StencilFunc(StencilFunction.Always, 1, 1);
        gl.DepthMask(false);
        gl.Enable(EnableCap.PolygonOffsetFill);
        gl.PolygonOffset(-1, -2);
        DrawToys(ShaderVariant.InstanceMaterial, queue[MaskMode.Hole], camera, view);
        gl.Disable(EnableCap.PolygonOffsetFill);
        gl.DepthMask(true);
    }

    // Sets the depth inside the holes to that of the far plane, so that models inside them appear even behind other objects.
    void ClearDepthInHoles(Camera camera, in ViewFrustum view)
    {
        gl.DepthFunc(DepthFunction.Always);
        gl.DepthRange(1, 1);
        DrawToys(ShaderVariant.InstanceMaterial, queue[MaskMode.Hole], camera, view);
        gl.DepthRange(0, 1);
        gl.DepthFunc(DepthFunction.Less);
    }

    // Decals have the same shape as the surface below them, so a polygon offset keeps them in front of it.
    void DrawDecals(Camera camera, in ViewFrustum view)
    {
        var decals = queue[ShaderVariant.Decal].Batches;
        if (decals.Count == 0) return;
        var shader = ShaderFor(ShaderVariant.Decal);
        UseShader(shader, camera, view);
        gl.Enable(EnableCap.PolygonOffsetFill);
        gl.PolygonOffset(-1, -2);
        shader.Set("sheet", TextureCache.FirstUnit);
        for (int i = 0; i < decals.Count; i++)
        {
            if (!IsDrawDue()) continue;
            textures.Bind(decals[i].Decal!, TextureCache.FirstUnit);
            meshes.Draw(decals[i]);
        }
        gl.Disable(EnableCap.PolygonOffsetFill);
    }

    void DrawTransparentPass(Camera camera, in ViewFrustum view, float height)
    {
        queue.AddUiRoots(camera, view);
        FillBatch(camera);
        if (batch.DrawCalls.Count == 0) return;
        sprites.Upload(batch);
        DrawFlatHoles(view.Matrix);
        for (int i = 0; i < batch.DrawCalls.Count; i++)
        {
            var call = batch.DrawCalls[i];
            if (call.MaskMode == MaskMode.Hole || !IsDrawDue()) continue;
            if (call.TransparentIndex is not { } index) DrawFlat(i, call.MaskMode, view.Matrix);
            else if (queue.TransparentDraws[index].Root is { } root) DrawUiRoot(root, camera, view, height);
            else DrawTransparent(queue.TransparentDraws[index], camera, view);
        }
        gl.Enable(EnableCap.CullFace);
    }

    void FillBatch(Camera camera)
    {
        var draws = queue.TransparentDraws;
        float minSharpDistance = quality.HasDepthOfField ? Ui.FocusRangeFor(camera).X : 0;
        batch.Begin(camera);
        for (int i = 0; i < draws.Count; i++)
        {
            batch.IsNear = draws[i].Depth < minSharpDistance;
            if (draws[i].Renderer is { } renderer) renderer.Draw(batch);
            else batch.ReserveTransparentDraw(i);
        }
    }

    void DrawFlat(int callIndex, MaskMode maskMode, Matrix4x4 view)
    {
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.Disable(EnableCap.CullFace);
        if (maskMode != MaskMode.None)
        {
            gl.Enable(EnableCap.StencilTest);
            gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Keep);
            gl.StencilFunc(maskMode == MaskMode.Inside ? StencilFunction.Equal : StencilFunction.Notequal, 1, 1);
        }
        sprites.Draw(batch, callIndex, view);
        gl.Disable(EnableCap.StencilTest);
    }

    void DrawUiRoot(UiRoot root, Camera camera, in ViewFrustum view, float height)
    {
        ui.Draw(root, camera, view.Matrix, height);
        // The user interface has used the texture units of the shadow maps. Transparent models in front of it need them again.
        if (queue.HasLitObjects) shadows.Bind();
    }

    // Marks the holes of flat renderers in the stencil buffer.
    void DrawFlatHoles(Matrix4x4 view)
    {
        if (!HasFlatHoles()) return;
        // The holes of models and flat renderers share the stencil buffer, which DrawMasked has already cleared for the models.
        bool hasModelHoles = queue[MaskMode.Hole].Batches.Count > 0;
        if (!hasModelHoles)
        {
            gl.ClearStencil(0);
            gl.Clear(ClearBufferMask.StencilBufferBit);
        }
        gl.Enable(EnableCap.StencilTest);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
        gl.StencilFunc(StencilFunction.Always, 1, 1);
        gl.ColorMask(false, false, false, false);
        gl.Disable(EnableCap.CullFace);
        for (int i = 0; i < batch.DrawCalls.Count; i++)
            if (batch.DrawCalls[i].MaskMode == MaskMode.Hole) sprites.Draw(batch, i, view, DepthAlphaThreshold);
        gl.ColorMask(true, true, true, true);
        gl.Disable(EnableCap.StencilTest);
    }

    bool HasFlatHoles()
    {
        for (int i = 0; i < batch.DrawCalls.Count; i++)
            if (batch.DrawCalls[i].MaskMode == MaskMode.Hole) return true;
        return false;
    }

    // Writes the depth of flat renderers. Without it, depth of field would blur a rope in front of the sky as much as the sky. Objects
    // right in front of the camera get the nearest depth that is in focus, so that they are not blurred.
    void DrawTransparentDepth(Camera camera, Matrix4x4 view)
    {
        float minSharpDepth = camera.FarPlane / (camera.FarPlane - camera.NearPlane) * (1 - camera.NearPlane / Ui.FocusRangeFor(camera).X);
        gl.DepthMask(true);
        gl.ColorMask(false, false, false, false);
        gl.Disable(EnableCap.CullFace);
        for (int i = 0; i < batch.DrawCalls.Count; i++)
        {
            if (batch.DrawCalls[i] is not { TransparentIndex: null, MaskMode: MaskMode.None } call) continue;
            if (call.IsNear) gl.DepthRange(minSharpDepth, minSharpDepth);
            sprites.Draw(batch, i, view, DepthAlphaThreshold);
            if (call.IsNear) gl.DepthRange(0, 1);
        }
        gl.Enable(EnableCap.CullFace);
        gl.ColorMask(true, true, true, true);
        gl.DepthMask(false);
    }

    void DrawTransparent(in TransparentDraw draw, Camera camera, in ViewFrustum view)
    {
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.Enable(EnableCap.CullFace);
        // Writing the depth hides the far side of the model, which would otherwise be visible through its front.
        gl.DepthMask(true);
        UseShader(ShaderFor(draw.Variant), camera, view);
        meshes.Draw(draw.Meshes!);
        gl.DepthMask(false);
    }

    void DrawHalos(Camera camera, Matrix4x4 view)
    {
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.One);
        gl.Disable(EnableCap.CullFace);
        gl.BindVertexArray(emptyVertexArray);
        haloShader.Use();
        haloShader.Set("view", view);
        for (int i = 0; i < LampHalo.All.Count; i++)
        {
            var halo = LampHalo.All[i];
            DrawHalo(halo, halo.RadiusInWorld, lighting.LampLight * halo.Strength);
        }
        for (int i = 0; i < Glow.All.Count; i++)
        {
            var glow = Glow.All[i];
            DrawHalo(glow, glow.RadiusInWorld, glow.HaloLight);
        }
        gl.Enable(EnableCap.CullFace);

        void DrawHalo(Component source, float radius, Vector3 light)
        {
            // At or below height 0, for example in the sea or in space, the halo does not fade out towards the ground.
            const float NoGround = 2;
            bool isInLayer = (camera.LayerMask & 1u << source.Object.Layer) != 0;
            if (light == Vector3.Zero || !isInLayer || !camera.SharesWorldWith(source.Object)) return;
            var centre = source.Transform.Position;
            haloShader.Set("centre", centre);
            haloShader.Set("height", centre.Y > 0 ? centre.Y / radius : NoGround);
            haloShader.Set("size", radius * camera.ProjectionScale * new Vector2(1 / camera.Aspect, 1));
            haloShader.Set("light", light);
            gl.DrawArrays(PrimitiveType.TriangleStrip, 0, 4);
        }
    }

    void DrawOverlay(ShaderMaterial overlay, Framebuffer framebuffer, Vector4 viewport)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer.Output);
        gl.Viewport((int)viewport.X, (int)viewport.Y, (uint)viewport.Z, (uint)viewport.W);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        sprites.DrawOverlay(overlay, viewport.Z / MathF.Max(viewport.W, 1));
        gl.Disable(EnableCap.Blend);
    }

    // Returns the height of the horizon in the image, from 0 to 1.
    static float GetHorizon(Camera camera) =>
        .5f - .5f * camera.ProjectionScale * camera.Transform.Forward.Y / MathF.Max(camera.Transform.Forward.Z, .01f);

    // Activates a shader for models and sets its uniforms. In the shaders, all lengths are divided by Scene.ToyScale.
    void UseShader(ShaderProgram shader, Camera camera, in ViewFrustum view)
    {
        float toyScale = lighting.ToyScale;
        var toWorld = Matrix4x4.CreateScale(toyScale);
        shader.Use();
        shader.Set("toToyUnits", 1 / toyScale);
        shader.Set("view", toWorld * view.Matrix);
        shader.Set("cameraPosition", camera.Transform.Position / toyScale);
        shader.Set("focus", new Vector2(camera.Transform.Position.X / toyScale, lighting.FollowOffset.Z));
        shader.SetTime();
        SetShadows(shader);
        SetLight(shader);
        SetLamps(shader, toyScale);
        shader.Set("projection", lighting.Projector?.PatternParameters ?? default);
        if (lighting.Projector is not { } projector) return;
        shader.Set("toProjector", toWorld * projector.FromWorld);
        shader.Set("projectorColour1", projector.FirstColour.LinearRgb);
        shader.Set("projectorColour2", projector.SecondColour.LinearRgb);
    }

    void SetShadows(ShaderProgram shader)
    {
        Matrix4x4 toSun = shadows.ToShadowMap;
        // Clip space is 2 units wide and high, so these factors convert world units to half the size of the map.
        float clipWidthOfUnit = new Vector3(toSun.M11, toSun.M21, toSun.M31).Length();
        float clipHeightOfUnit = new Vector3(toSun.M12, toSun.M22, toSun.M32).Length();
        shader.Set("toShadowMap", toSun);
        shader.Set("toOcclusionMap", shadows.ToOcclusionMap);
        shader.Set("baseHeight", shadows.BaseHeight);
        shader.Set("penumbra", Penumbra / 2 * new Vector2(clipWidthOfUnit, clipHeightOfUnit));
        shader.Set("shadowMap", 0);
        shader.Set("occlusionMap", 1);
    }

    void SetLight(ShaderProgram shader)
    {
        shader.Set("sunDirection", lighting.SunDirection);
        shader.Set("sunLight", lighting.SunLight);
        shader.Set("specularDirection", lighting.SpecularDirection);
        shader.Set("specularLight", lighting.SpecularLight);
        shader.Set("skyLight", lighting.SkyLight);
        shader.Set("sideLight", lighting.SideLight);
        shader.Set("groundLight", lighting.GroundLight);
        shader.Set("fogColour", lighting.FogColour);
        shader.Set("fogRange", lighting.FogRange);
        shader.Set("emissiveLight", lighting.LampLight);
        shader.Set("caustics", lighting.Caustics);
        shader.Set("vignette", lighting.Vignette);
    }

    void SetLamps(ShaderProgram shader, float toyScale)
    {
        shader.Set("lampCount", lighting.Lamps.Count);
        for (int i = 0; i < lighting.Lamps.Count; i++)
        {
            var lamp = lighting.Lamps[i];
            shader.Set(lampPositionNames[i], new Vector4(lamp.Position, lamp.Range) / toyScale);
            shader.Set(lampLightNames[i], lamp.Light);
        }
    }
}

using System.Diagnostics;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// Draws the world as its cameras see it: what the sun and the sky see, then toys, sky, printed pictures, and at last all that is flat or
/// clear from back to front. It only reads: play is the same with pictures and without.
/// </summary>
public sealed class WorldRenderer : IDisposable
{
    // Half the width of a shadow's soft edge, in units.
    const float Penumbra = .15f;

    // A picture cuts a hole, or has a depth, where it covers at least so much of what is behind it.
    const float DepthAlphaThreshold = .5f;

    // Pixels on each side, for portraits.
    const int MinPortraitSize = 512;

    // A portrait shows a toy in the level that it would have if it were this many times larger.
    const int PortraitDetail = 3;

    // What a frame can make ahead, and still draw the play in good time.
    static readonly TimeSpan frameBudget = TimeSpan.FromMilliseconds(20);

    static readonly string[] lampPositionNames = ["lampAt[0]", "lampAt[1]", "lampAt[2]", "lampAt[3]"];
    static readonly string[] lampLightNames = ["lampLight[0]", "lampLight[1]", "lampLight[2]", "lampLight[3]"];

    readonly GL gl;
    readonly Quality quality;
    readonly ShaderCache shaders;
    readonly MeshCache meshes;
    readonly TextureCache textures;
    readonly SpriteBatchRenderer sprites;
    readonly SpriteBatch brush = new();
    readonly RenderQueue chosen;
    readonly Lighting lighting = new();
    readonly ShaderProgram[] toyPrograms;
    readonly ShaderProgram depth;
    readonly ShaderProgram sky;
    readonly ShaderProgram halo;
    readonly UiRenderer ui;
    readonly RenderTargetCache targets;
    readonly Framebuffer warmUpTarget;
    readonly uint emptyVertexArray;
    Shadows shadows;
    Shadows otherShadows;
    Framebuffer? portraitFramebuffer;
    Framebuffer? presentedFramebuffer;
    ShaderWarmUp? warmUp;
    int frame;
    int frameParity;
    int shadowsSwitchedFrame;

    public WorldRenderer(GL gl, Quality quality)
    {
        (this.gl, this.quality, shaders, meshes) = (gl, quality, new(gl), new(gl, quality.BatchSize));
        (textures, chosen) = (new(gl, quality.DecalSize), new(quality));
        string Defines(ShaderVariant shading) =>
            $"#define SUN_LOOKS {quality.ShadowSamples}\n#define {shading.ToString().ToUpperInvariant()}";
        toyPrograms = [.. Enum.GetValues<ShaderVariant>().Select(shading => shaders.Get("toy.vert", "toy.frag", Defines(shading)))];
        depth = shaders.Get("depth.vert", "depth.frag");
        sky = shaders.Get("screen.vert", "sky.frag");
        halo = shaders.Get("halo.vert", "halo.frag");
        shadows = new(gl, shaders, quality);
        otherShadows = new(gl, shaders, quality);
        sprites = new(gl, shaders, textures);
        targets = new(gl, quality);
        textures.RenderTargetProvider = texture => targets.Find(texture)?.ColourTexture ?? 0;
        ui = new(gl, shaders, textures.RenderTargetProvider);
        emptyVertexArray = gl.GenVertexArray();
        warmUpTarget = new(gl, 2, 2, quality with { HasDepthOfField = false });
        if (quality.BatchSize > 0) NativeHeap.RetainFreedMemory();
        Current = this;
    }

    /// <summary>The one that draws now; none without a window.</summary>
    internal static WorldRenderer? Current { get; private set; }

    internal bool IsSoftware => quality.BatchSize > 0;

    /// <summary>What the last frame drew, for those who measure.</summary>
    public (int Parts, int Meshes, int Triangles) Statistics
    {
        get
        {
            int parts = 0;
            int kinds = 0;
            int triangles = 0;
            foreach (var shading in Enum.GetValues<ShaderVariant>())
            {
                parts = parts + chosen[shading].InstanceCount;
                kinds = kinds + chosen[shading].Entries.Count;
                triangles = triangles + chosen[shading].TriangleCount;
            }
            return (parts, kinds, triangles);
        }
    }

    /// <summary>
    /// The first picture waits only for the shaders that it is drawn with. Call this after a picture: each time it compiles one that play
    /// will soon ask for.
    /// </summary>
    /// <returns>False once all are there.</returns>
    public bool CompileNext() => shaders.CompileNext();

    /// <summary>Draws what all cameras see: render textures first, then the screen in the order of their depth.</summary>
    public void Draw(Framebuffer framebuffer)
    {
        meshes.RemoveUnused();
        textures.RemoveUnused();
        targets.RemoveUnused();
        ui.RemoveUnused();
        long start = Stopwatch.GetTimestamp();
        PrepareAhead();
        // After much of that, the last picture stays for another frame.
        if (presentedFramebuffer == framebuffer && !Scenes.LoadsImmediately && Stopwatch.GetElapsedTime(start) > frameBudget) return;
        presentedFramebuffer = framebuffer;
        frame++;
        // Places come and go within one visit, and the lists would keep their meshes.
        if (frame % MeshCache.MaxUnusedFrames == 0) chosen.ReleaseMeshes();
        var cameras = Camera.All;
        for (int i = 0; i < cameras.Count; i++)
            if (cameras[i] is { Target: not null, DrawsEveryFrame: true, IsHidden: false } camera) DrawTarget(camera);
        Camera? main = null;
        for (int i = 0; i < cameras.Count; i++)
        {
            // One that sees nothing only has something to paint over the others.
            if (cameras[i].Target is not null || cameras[i].LayerMask == 0 || cameras[i].IsHidden) continue;
            Draw(cameras[i], framebuffer, PixelViewportOf(cameras[i], framebuffer));
            if (main is null || cameras[i].IsMain && MathF.Abs(cameras[i].Slide) <= .5f) main = cameras[i];
        }
        if (main is null)
        {
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer.Target);
            gl.ClearColor(0, 0, 0, 1);
            gl.Clear(ClearBufferMask.ColorBufferBit);
        }
        framebuffer.Resolve(main);
        for (int i = 0; i < cameras.Count; i++)
            if (cameras[i] is { Target: null, IsHidden: false, Overlay: { } overlay }) DrawOverlay(overlay, framebuffer,
                PixelViewportOf(cameras[i], framebuffer));
        ui.Draw(framebuffer.Resolved, framebuffer.Width, framebuffer.Height);
    }

    // Portraits and waiting places take turns, so that no frame has to do both.
    void PrepareAhead()
    {
        if (Scenes.LoadsImmediately || ++frameParity % 2 == 0) PortraitQueue.RenderPending(this);
        else UploadPending();
    }

    void UploadPending()
    {
        for (int i = 0; i < Scenes.Loaded.Count; i++)
        {
            if (Scenes.Loaded[i] is not { IsOnScreen: false, UploadQueue: { } supplies } scene) continue;
            supplies.Upload(meshes, textures, ui);
            if (supplies is { IsDone: true, WarmUp.IsDone: false } && !Portrait.ArePending && !Camera.IsAnySceneSliding)
                WarmUp(scene, supplies);
        }
    }

    // One pixel of a tiny canvas is enough. As in a swipe, the rest of it is out of bounds.
    void WarmUp(Scene scene, UploadQueue supplies)
    {
        warmUp = supplies.WarmUp;
        ui.IsWarmUp = true;
        warmUp.Begin();
        for (int i = 0; i < Camera.All.Count; i++)
        {
            if (Camera.All[i] is not { Target: null, LayerMask: not 0 } camera || camera.Object.Scene != scene) continue;
            ViewFrustum view = new(camera);
            lighting.Take(camera);
            chosen.AddVisible(FrustumCulling.Renderers, lighting.Lamps, lighting.ShadowBounds, view, shadows: false);
            chosen.AddHidden(supplies.Sprites);
            PrepareForToys();
            DrawCamera(camera, warmUpTarget, view, camera.PixelViewport, new(0, 0, 1, 1));
        }
        warmUp.End();
        warmUp = null;
        ui.IsWarmUp = false;
    }

    bool IsDue() => warmUp is null || warmUp.DrawsNext();

    /// <summary>Frees the memory of all that was drawn. Call it when a scene is left; what is still needed comes back by itself.</summary>
    public void ReleaseResources()
    {
        shadows.TurnTo(0);
        otherShadows.TurnTo(0);
        ReleasePortraitFramebuffer();
        chosen.ReleaseMeshes();
        meshes.Clear();
        textures.Clear();
        ui.Clear();
    }

    public void Dispose()
    {
        ReleaseResources();
        foreach (var thing in (IDisposable[])[shaders, shadows, otherShadows, sprites, ui, targets, warmUpTarget]) thing.Dispose();
        gl.DeleteVertexArray(emptyVertexArray);
        if (Current == this) Current = null;
    }

    internal void DrawTarget(Camera camera)
    {
        var target = camera.Target!;
        var framebuffer = targets.Get(target);
        Draw(camera, framebuffer, new(0, 0, target.Width, target.Height));
        framebuffer.Resolve(camera);
        if (camera.Overlay is { } overlay) DrawOverlay(overlay, framebuffer, new(0, 0, target.Width, target.Height));
    }

    /// <summary>What the camera of a studio sees: four bytes a pixel, from the lower left.</summary>
    internal void Draw(PortraitScene studio, Span<byte> pixels)
    {
        var film = studio.Camera.Target!;
        Draw(studio.Camera, FramebufferFor(film), new(0, 0, film.Width, film.Height));
        Read(portraitFramebuffer!, film.Width, film.Height, pixels);
    }

    internal Texture? Read(RenderTexture texture) => targets.Find(texture) is { } framebuffer ? Read(framebuffer) : null;

    // It only grows: making room takes longer than many a portrait.
    Framebuffer FramebufferFor(RenderTexture film)
    {
        if (portraitFramebuffer is { } large && large.Width >= film.Width && large.Height >= film.Height) return large;
        int width = Math.Max(film.Width, portraitFramebuffer?.Width ?? MinPortraitSize);
        int height = Math.Max(film.Height, portraitFramebuffer?.Height ?? MinPortraitSize);
        ReleasePortraitFramebuffer();
        return portraitFramebuffer = new(gl, width, height, quality with { HasDepthOfField = false, Samples = 1 });
    }

    void ReleasePortraitFramebuffer()
    {
        portraitFramebuffer?.Dispose();
        portraitFramebuffer = null;
    }

    unsafe void Read(Framebuffer framebuffer, int width, int height, Span<byte> pixels)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer.Resolved);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        fixed (byte* first = pixels) gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, first);
    }

    Texture Read(Framebuffer framebuffer)
    {
        var pixels = new byte[framebuffer.Width * framebuffer.Height * 4];
        Read(framebuffer, framebuffer.Width, framebuffer.Height, pixels);
        var info = new SKImageInfo(framebuffer.Width, framebuffer.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        return Texture.Draw(framebuffer.Width, framebuffer.Height, paper =>
        {
            using var image = SKImage.FromPixelCopy(info, pixels);
            paper.Scale(1, -1, 0, info.Height / 2f);
            paper.DrawImage(image, 0, 0, SKSamplingOptions.Default);
        });
    }

    static Vector4 PixelViewportOf(Camera camera, Framebuffer framebuffer) => camera.PixelViewportIn(framebuffer.Width, framebuffer.Height);

    void Draw(Camera camera, Framebuffer framebuffer, Vector4 place)
    {
        var studio = camera.Object.Scene as PortraitScene;
        // A portrait is drawn only once, so it may be finer than the play.
        ViewFrustum view = new(camera, (int)place.W * (studio is null ? 1 : PortraitDetail));
        lighting.Take(camera);
        SelectShadowsOf(camera.Object.Scene);
        // Two worlds side by side take turns.
        int turn = camera.Slide > 0 ? frame + 1 : frame;
        bool sunDue = shadows.IsShadowMapDue(turn, lighting);
        bool shadeDue = shadows.IsOcclusionMapDue(turn, lighting);
        chosen.AddVisible(studio?.Renderers ?? FrustumCulling.Renderers, lighting.Lamps, lighting.ShadowBounds, view,
            shadows: sunDue || shadeDue);

        PrepareForToys();
        // The first toy that comes into sight finds new ones.
        if (!chosen.HasToys) shadows.TurnTo(shadows.World);
        else
        {
            if (sunDue) shadows.DrawShadowMap(lighting, chosen, meshes, depth);
            if (shadeDue) shadows.DrawOcclusionMap(lighting, chosen, meshes);
        }
        DrawCamera(camera, framebuffer, view, place, place);
    }

    void PrepareForToys()
    {
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        gl.Disable(EnableCap.Blend);
    }

    /// <param name="part">Nothing outside it is touched.</param>
    void DrawCamera(Camera camera, Framebuffer framebuffer, in ViewFrustum view, Vector4 place, Vector4 part)
    {
        if (chosen.HasToys) shadows.Bind();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer.Target);
        gl.Viewport((int)place.X, (int)place.Y, (uint)place.Z, (uint)place.W);
        gl.Scissor((int)part.X, (int)part.Y, (uint)part.Z, (uint)part.W);
        gl.Enable(EnableCap.ScissorTest);
        var background = camera.Background ?? default;
        gl.ClearColor(background.Red * background.Alpha, background.Green * background.Alpha, background.Blue * background.Alpha,
            background.Alpha);
        if (!camera.SharesDepth) gl.Clear(camera.Background is null
            ? ClearBufferMask.DepthBufferBit : ClearBufferMask.DepthBufferBit | ClearBufferMask.ColorBufferBit);

        for (var shading = ShaderVariant.Lit; shading < ShaderVariant.Decal; shading++) DrawToys(shading, chosen[shading], camera, view);
        if (camera.Background is null && camera.DrawsSky && !camera.SharesDepth && IsDue()) DrawSky(camera);
        if (chosen[MaskMode.Hole].Entries.Count > 0 || chosen[MaskMode.Outside].Entries.Count > 0
            || chosen[MaskMode.Inside].Entries.Count > 0)
            DrawMasked(camera, view);

        gl.Enable(EnableCap.Blend);
        // The picture itself stays opaque.
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.DepthMask(false);
        DrawToys(ShaderVariant.Lit, chosen.Fading, camera, view);
        DrawDecals(camera, view);
        DrawTransparentPass(camera, view, place.W);
        if (IsDue()) ui.DrawDepth(camera, view.Matrix, place.W);
        if ((lighting.LampLight != Vector3.Zero || Glow.All.Count > 0) && IsDue()) DrawHalos(camera, view.Matrix);
        if (quality.HasDepthOfField && warmUp is null) DrawTransparentDepth(camera, view.Matrix);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
        gl.Disable(EnableCap.ScissorTest);
    }

    void SelectShadowsOf(Scene scene)
    {
        int world = scene.IsIsolated ? scene.Number : 0;
        if (shadows.World == world) return;
        (shadows, otherShadows) = (otherShadows, shadows);
        if (shadows.World != world || frame - shadowsSwitchedFrame > 1) shadows.TurnTo(world);
        shadowsSwitchedFrame = frame;
    }

    void DrawToys(ShaderVariant shading, DrawList list, Camera camera, in ViewFrustum view)
    {
        if (list.Entries.Count == 0 || !IsDue()) return;
        Prepare(ProgramFor(shading), camera, view);
        if (warmUp is null) meshes.Draw(list);
        else meshes.Draw(list.Entries[0]);
    }

    ShaderProgram ProgramFor(ShaderVariant shading) =>
        toyPrograms[(int)shading].With("RIPPLES", lighting.Caustics > 0).With("PROJECTOR", lighting.Projector is not null);

    // Drawn after the toys, so that only what they leave free is painted.
    void DrawSky(Camera camera)
    {
        var sights = lighting.SkyEffects;
        var sky = this.sky.With("STARS", sights.X > 0).With("SHAFTS", sights.Y > 0).With("POLAR_LIGHTS", sights.Z > 0);
        sky.Use();
        if (camera.Sky?.Properties is { } own)
        {
            sky.Set("top", Bare(own.Vector(SkyProperties.TopColour)));
            sky.Set("low", Bare(own.Vector(SkyProperties.BottomColour)));
            sky.Set("gradient", new Vector3(1, own.Number(SkyProperties.EndTop), own.Number(SkyProperties.StartBottom)));
            var target = camera.Transform;
            sky.Set("tilt", new Vector4(target.Forward.Y, target.Up.Y, target.Right.Y, 1 / camera.ProjectionScale));
            sky.Set("aspect", camera.Width);
        }
        else
        {
            sky.Set("top", lighting.SkyTop);
            sky.Set("middle", lighting.SkyMiddle);
            sky.Set("low", lighting.SkyBottom);
            sky.Set("gradient", Vector3.Zero);
            // A camera that looks down has its horizon above the picture.
            sky.Set("horizon", MathF.Min(HorizonOf(camera), .9f) - lighting.SkyBottomOffset);
            sky.Set("aspect", camera.Width);
            sky.Set("glow", lighting.SkyGlow);
            sky.Set("glowAt", lighting.SkyGlowPosition);
            sky.Set("sights", lighting.SkyEffects);
            sky.Set("time", (float)(Time.Now % 3600));
        }
        gl.Disable(EnableCap.CullFace);
        gl.BindVertexArray(emptyVertexArray);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        gl.Enable(EnableCap.CullFace);

        static Vector3 Bare(Vector4 colour) => new(colour.X, colour.Y, colour.Z);
    }

    // A hole takes away what was drawn behind it; then those within show as if nothing had been in front.
    void DrawMasked(Camera camera, in ViewFrustum view)
    {
        gl.Enable(EnableCap.StencilTest);
        gl.ClearStencil(0);
        gl.Clear(ClearBufferMask.StencilBufferBit);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
        gl.StencilFunc(StencilFunction.Always, 1, 1);
        gl.ColorMask(false, false, false, false);
        gl.DepthMask(false);
        gl.Enable(EnableCap.PolygonOffsetFill);
        gl.PolygonOffset(-1, -2);
        DrawToys(ShaderVariant.InstanceMaterial, chosen[MaskMode.Hole], camera, view);
        gl.Disable(EnableCap.PolygonOffsetFill);
        gl.DepthMask(true);
        gl.DepthFunc(DepthFunction.Always);
        gl.DepthRange(1, 1);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Keep);
        gl.StencilFunc(StencilFunction.Equal, 1, 1);
        DrawToys(ShaderVariant.InstanceMaterial, chosen[MaskMode.Hole], camera, view);
        gl.DepthRange(0, 1);
        gl.DepthFunc(DepthFunction.Less);
        gl.ColorMask(true, true, true, true);
        DrawToys(ShaderVariant.InstanceMaterial, chosen[MaskMode.Inside], camera, view);
        gl.StencilFunc(StencilFunction.Notequal, 1, 1);
        DrawToys(ShaderVariant.InstanceMaterial, chosen[MaskMode.Outside], camera, view);
        gl.Disable(EnableCap.StencilTest);
    }

    // Printed skins lie on their parts; the offset keeps them in front.
    void DrawDecals(Camera camera, in ViewFrustum view)
    {
        var prints = chosen[ShaderVariant.Decal].Entries;
        if (prints.Count == 0) return;
        var print = ProgramFor(ShaderVariant.Decal);
        Prepare(print, camera, view);
        gl.Enable(EnableCap.PolygonOffsetFill);
        gl.PolygonOffset(-1, -2);
        print.Set("sheet", 2);
        for (int i = 0; i < prints.Count; i++)
        {
            if (!IsDue()) continue;
            textures.Bind(prints[i].Decal!, 2);
            meshes.Draw(prints[i]);
        }
        gl.Disable(EnableCap.PolygonOffsetFill);
    }

    void DrawTransparentPass(Camera camera, in ViewFrustum view, float height)
    {
        chosen.AddUiRoots(camera, view);
        var strokes = chosen.TransparentDraws;
        brush.Begin(camera);
        if (strokes.Count == 0) return;
        float sharpFrom = quality.HasDepthOfField ? Ui.FocusRangeFor(camera).X : 0;
        for (int i = 0; i < strokes.Count; i++)
        {
            brush.IsNear = strokes[i].Depth < sharpFrom;
            if (strokes[i].Renderer is { } flat) flat.Draw(brush);
            else brush.Pause(i);
        }
        if (brush.DrawCalls.Count > 0) sprites.Upload(brush);
        bool hasHoles = false;
        for (int i = 0; i < brush.DrawCalls.Count; i++) hasHoles |= brush.DrawCalls[i].MaskMode == MaskMode.Hole;
        if (hasHoles && chosen[MaskMode.Hole].Entries.Count == 0)
        {
            gl.ClearStencil(0);
            gl.Clear(ClearBufferMask.StencilBufferBit);
        }
        if (hasHoles)
            for (int i = 0; i < brush.DrawCalls.Count; i++)
                if (brush.DrawCalls[i].MaskMode == MaskMode.Hole) DrawMask(i, view.Matrix);

        for (int i = 0; i < brush.DrawCalls.Count; i++)
        {
            var run = brush.DrawCalls[i];
            if (run.MaskMode == MaskMode.Hole || !IsDue()) continue;
            if (run.TransparentIndex is { } turn && strokes[turn].Root is { } root) DrawUiRoot(root, camera, view, height);
            else if (run.TransparentIndex is { } stroke) DrawTransparent(strokes[stroke], camera, view);
            else
            {
                gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
                gl.Disable(EnableCap.CullFace);
                if (run.MaskMode != MaskMode.None)
                {
                    gl.Enable(EnableCap.StencilTest);
                    gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Keep);
                    gl.StencilFunc(run.MaskMode == MaskMode.Inside ? StencilFunction.Equal : StencilFunction.Notequal, 1, 1);
                }
                sprites.Draw(brush, i, view.Matrix);
                gl.Disable(EnableCap.StencilTest);
            }
        }
        gl.Enable(EnableCap.CullFace);
    }

    void DrawUiRoot(UiRoot root, Camera camera, in ViewFrustum view, float height)
    {
        ui.Draw(root, camera, view.Matrix, height);
        // Its pictures have taken the unit of the shadows, which clear toys before it still need.
        if (chosen.HasToys) shadows.Bind();
    }

    void DrawMask(int run, Matrix4x4 view)
    {
        gl.Enable(EnableCap.StencilTest);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
        gl.StencilFunc(StencilFunction.Always, 1, 1);
        gl.ColorMask(false, false, false, false);
        gl.Disable(EnableCap.CullFace);
        sprites.Draw(brush, run, view, DepthAlphaThreshold);
        gl.ColorMask(true, true, true, true);
        gl.Disable(EnableCap.StencilTest);
    }

    // Without it, the lens would take flat things for what is behind them, and blur a rope before the sky. Whatever flies right before the
    // camera is to be seen, and counts as just far enough off to be sharp.
    void DrawTransparentDepth(Camera camera, Matrix4x4 view)
    {
        float sharpFrom = camera.Far / (camera.Far - camera.Near) * (1 - camera.Near / Ui.FocusRangeFor(camera).X);
        gl.DepthMask(true);
        gl.ColorMask(false, false, false, false);
        gl.Disable(EnableCap.CullFace);
        for (int i = 0; i < brush.DrawCalls.Count; i++)
        {
            if (brush.DrawCalls[i] is not { TransparentIndex: null, MaskMode: MaskMode.None } run) continue;
            if (run.IsNear) gl.DepthRange(sharpFrom, sharpFrom);
            sprites.Draw(brush, i, view, DepthAlphaThreshold);
            if (run.IsNear) gl.DepthRange(0, 1);
        }
        gl.Enable(EnableCap.CullFace);
        gl.ColorMask(true, true, true, true);
        gl.DepthMask(false);
    }

    void DrawTransparent(in TransparentDraw stroke, Camera camera, in ViewFrustum view)
    {
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.Enable(EnableCap.CullFace);
        // Only its front shows, or one would see through to its own inside.
        gl.DepthMask(true);
        Prepare(ProgramFor(stroke.Variant), camera, view);
        meshes.Draw(stroke.Meshes!);
        gl.DepthMask(false);
    }

    void DrawHalos(Camera camera, Matrix4x4 view)
    {
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.One);
        gl.Disable(EnableCap.CullFace);
        gl.BindVertexArray(emptyVertexArray);
        halo.Use();
        halo.Set("view", view);
        for (int i = 0; i < Halo.All.Count; i++) Shine(Halo.All[i], Halo.All[i].RadiusInWorld, lighting.LampLight * Halo.All[i].Strength);
        for (int i = 0; i < Glow.All.Count; i++) Shine(Glow.All[i], Glow.All[i].RadiusInWorld, Glow.All[i].Shine);
        gl.Enable(EnableCap.CullFace);

        void Shine(Component source, float radius, Vector3 colour)
        {
            if (colour == Vector3.Zero || (camera.LayerMask & 1u << source.Object.Layer) == 0
                || !camera.SharesWorldWith(source.Object)) return;
            var position = source.Transform.Position;
            halo.Set("at", position);
            // What shines below the ground, in the sea or in space, has none.
            halo.Set("high", position.Y > 0 ? position.Y / radius : 2);
            halo.Set("size", radius * camera.ProjectionScale * new Vector2(1 / camera.Width, 1));
            halo.Set("light", colour);
            gl.DrawArrays(PrimitiveType.TriangleStrip, 0, 4);
        }
    }

    void DrawOverlay(PaintMaterial overlay, Framebuffer framebuffer, Vector4 place)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer.Resolved);
        gl.Viewport((int)place.X, (int)place.Y, (uint)place.Z, (uint)place.W);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        sprites.DrawOverlay(overlay, place.Z / MathF.Max(place.W, 1));
        gl.Disable(EnableCap.Blend);
    }

    // How high the horizon stands in the picture, 0..1.
    static float HorizonOf(Camera camera) =>
        .5f - .5f * camera.ProjectionScale * camera.Transform.Forward.Y / MathF.Max(camera.Transform.Forward.Z, .01f);

    void Prepare(ShaderProgram program, Camera camera, in ViewFrustum view)
    {
        program.Use();
        float size = lighting.ToySize;
        Matrix4x4 toWorld = Matrix4x4.CreateScale(size);
        Matrix4x4 toSun = shadows.ToSun;
        program.Set("toyUnits", 1 / size);
        program.Set("view", toWorld * view.Matrix);
        program.Set("eye", camera.Transform.Position / size);
        program.Set("focus", new Vector2(camera.Transform.Position.X / size, lighting.Shift.Z));
        program.Set("toSun", toSun);
        program.Set("toSky", shadows.ToSky);
        program.Set("shadeFloor", shadows.BaseHeight);
        program.Set("sunSoft", Penumbra / 2 * new Vector2(new Vector3(toSun.M11, toSun.M21, toSun.M31).Length(),
            new Vector3(toSun.M12, toSun.M22, toSun.M32).Length()));
        program.Set("sunMap", 0);
        program.Set("shadeMap", 1);
        program.Set("time", (float)(Time.Now % 3600));

        program.Set("sunWay", lighting.SunDirection);
        program.Set("sunLight", lighting.SunLight);
        program.Set("gleamWay", lighting.SpecularDirection);
        program.Set("gleamLight", lighting.SpecularLight);
        program.Set("skyLight", lighting.SkyLight);
        program.Set("sideLight", lighting.SideLight);
        program.Set("floorLight", lighting.GroundLight);
        program.Set("haze", lighting.FogColour);
        program.Set("hazeReach", lighting.FogRange);
        program.Set("glowing", lighting.LampLight);
        program.Set("ripples", lighting.Caustics);
        program.Set("vignette", lighting.Vignette);
        program.Set("thrown", lighting.Projector?.Thrown ?? default);
        if (lighting.Projector is { } projector)
        {
            program.Set("toProjector", toWorld * projector.FromWorld);
            program.Set("thrownOne", projector.FirstColour.LinearRgb);
            program.Set("thrownOther", projector.SecondColour.LinearRgb);
        }
        program.Set("lamps", lighting.Lamps.Count);
        for (int i = 0; i < lighting.Lamps.Count; i++)
        {
            program.Set(lampPositionNames[i], new Vector4(lighting.Lamps[i].Position, lighting.Lamps[i].Range) / size);
            program.Set(lampLightNames[i], lighting.Lamps[i].Light);
        }
    }
}

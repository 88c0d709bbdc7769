using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Renders all user interfaces. Those in front of a camera are part of its image. Overlays are drawn on top of the finished frame.
/// </summary>
/// <param name="getRenderedTexture">Returns the OpenGL texture of a render texture.</param>
sealed class UiRenderer(GL gl, ShaderCache shaders, Func<RenderTexture, uint> getRenderedTexture) : IDisposable
{
    // Texture that is drawn during the warm-up, so that the driver is also prepared for large textures outside the atlas.
    static readonly Texture oversizedTexture = Texture.FromDrawing(UiAtlas.MaxRegionWidth + 1, height: 3, static _ => { });

    readonly UiBatch batch = new(gl, shaders, getRenderedTexture);

    // Drawing order of the current pass. Each user interface is drawn in one pass per order, from the lowest to the highest.
    int pass;
    int? nextPass;

    /// <summary>Whether the frame is rendered only to warm up the graphics driver.</summary>
    public bool IsWarmUp { get; set; }

    /// <summary>Draws the user interfaces that are overlays on the screen.</summary>
    /// <param name="target">OpenGL framebuffer.</param>
    public void DrawOverlay(uint target, int width, int height)
    {
        if (!HasRootFor(null)) return;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        SetBlending();
        var pixelsToClip = Matrix4x4.CreateScale(2f / Screen.Width, 2f / Screen.Height, 0) * Matrix4x4.CreateTranslation(-1, -1, 0);
        for (int i = 0; i < Ui.Roots.Count; i++)
        {
            var root = Ui.Roots[i];
            if (root.Camera.AliveOrNull() is null && root.IsOnScreen) Draw(root, pixelsToClip, pixelsPerUnit: 1, isFlat: true);
        }
        batch.Flush();
        gl.Disable(EnableCap.Blend);
    }

    /// <summary>
    /// Draws a user interface in front of a camera, as part of the camera's image. Objects closer to the camera cover it.
    /// </summary>
    /// <param name="view">View-projection matrix.</param>
    /// <param name="height">Height of the image in pixels.</param>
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

    /// <summary>Draws all user interfaces in front of a camera into the depth buffer, so that depth of field does not blur them.</summary>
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

    /// <summary>Rasterises the images and letters of a graphic or a mask before it is first shown.</summary>
    public void WarmUp(UiRoot root, Component component)
    {
        if (!component.IsAlive || batch.Atlas.IsNearlyFull) return;
        var camera = root.Camera.AliveOrNull();
        float pixelsPerUnit = camera is null ? 1 : PixelsPerUnit(root, camera, camera.PixelViewport.W);
        batch.WarmUp(component, pixelsPerUnit, isFlat: camera is null);
    }

    /// <inheritdoc cref="UiAtlas.EndFrame"/>
    public void RemoveUnused() => batch.Atlas.EndFrame();

    /// <inheritdoc cref="UiAtlas.ReleaseAll"/>
    public void Clear() => batch.Atlas.ReleaseAll();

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
        Draw(root, view, PixelsPerUnit(root, camera, height), isFlat: false);
        batch.Flush();
    }

    static float PixelsPerUnit(UiRoot root, Camera camera, float height) =>
        camera.ProjectionScale * height / 2 / (camera.OrthographicSize is null ? root.PlaneDistance : 1);

    void SetBlending()
    {
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    void Draw(UiRoot root, in Matrix4x4 view, float pixelsPerUnit, bool isFlat)
    {
        batch.Begin(view, pixelsPerUnit, isFlat);
        // While a scene slides across the screen, its user interface is clipped to the scene's area, so that hidden parts do not appear on
        // the next scene.
        bool isSliding = isFlat && root.SlidePixels != 0;
        batch.ClipArea = isSliding ? new(root.Transform.WorldToLocal, root.Rect.Area, 0, default) : UiBatch.Clip.None;
        if (IsWarmUp) batch.AddImage(oversizedTexture, root.Rect.Area, RgbaColour.White);
        nextPass = UiOrder.MinOrder;
        while (nextPass is { } order)
        {
            pass = order;
            nextPass = null;
            Visit(root.Rect, new(RgbaColour.White, Matrix4x4.Identity, Order: 0));
        }
    }

    /// <summary>Appearance of a rectangle, which its descendants inherit.</summary>
    /// <param name="PressTransform">Scales the content of pressed buttons, in world space.</param>
    /// <param name="Order">Sorting order, which determines the pass in which the rectangle is drawn.</param>
    readonly record struct Style(RgbaColour Tint, Matrix4x4 PressTransform, int Order);

    // Draws a rectangle and its descendants if they belong to the current pass.
    void Visit(UiRect rect, in Style parentStyle)
    {
        var style = ReadStyle(rect, parentStyle, out var mask);
        if (style.Tint.Alpha <= 0) return;
        var toWorld = rect.Transform.LocalToWorld * style.PressTransform;
        batch.ToWorld = toWorld;
        nextPass = UiOrder.FindNextPass(nextPass, pass, style.Order);
        if (style.Order == pass) DrawGraphics(rect, style.Tint);
        if (rect.Transform.ChildList.Count > 0) DrawChildren(rect, style, toWorld, mask);
    }

    static Style ReadStyle(UiRect rect, in Style parentStyle, out UiMask? mask)
    {
        var (tint, pressTransform, order) = parentStyle;
        mask = null;
        var components = rect.Object.Components;
        for (int i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (!component.IsActiveAndEnabled) continue;
            if (component is UiGroup group) tint = tint.WithAlpha(group.IgnoresParentGroups ? group.Alpha : tint.Alpha * group.Alpha);
            else if (component is UiMask ownMask) mask = ownMask;
            else if (component is UiOrder ownOrder) order = ownOrder.SortingOrder;
            else if (component is UiControl control) ApplyAppearance(control, rect, ref tint, ref pressTransform);
        }
        return new(tint, pressTransform, order);
    }

    void DrawChildren(UiRect rect, in Style style, in Matrix4x4 toWorld, UiMask? mask)
    {
        var outerClip = batch.ClipArea;
        if (mask is { IsPlain: true }) batch.ClipArea = IntersectClip(outerClip, toWorld, rect.Area, mask);
        else if (mask is not null) batch.PushMask(mask, rect.Area);
        foreach (var child in rect.Transform.ChildList)
        {
            if (child.Object.IsActive && child.Object.Get<UiRect>() is { } childRect) Visit(childRect, style);
        }
        if (mask is { IsPlain: false }) batch.PopMask();
        batch.ClipArea = outerClip;
    }

    static void ApplyAppearance(UiControl control, UiRect rect, ref RgbaColour tint, ref Matrix4x4 pressTransform)
    {
        var (scale, ownTint) = control.Appearance;
        if (scale == 1 && ownTint == RgbaColour.White) return;
        tint *= ownTint;
        var toWorld = rect.Transform.LocalToWorld;
        if (scale != 1 && Matrix4x4.Invert(toWorld, out var fromWorld))
            pressTransform = fromWorld * Matrix4x4.CreateScale(scale, scale, 1, new(rect.Area.Centre, 0)) * toWorld * pressTransform;
    }

    void DrawGraphics(UiRect rect, RgbaColour tint)
    {
        var components = rect.Object.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not UiGraphic { IsActiveAndEnabled: true } graphic) continue;
            if (batch.Hides(rect.Area.Expanded(graphic.DrawMargin))) continue;
            batch.TintFactor = tint;
            graphic.Draw(batch);
        }
    }

    // Returns the intersection of the current clipping rectangle with a mask. Exact only if they are not rotated relative to each other.
    static UiBatch.Clip IntersectClip(in UiBatch.Clip outer, Matrix4x4 toWorld, UiArea area, UiMask mask)
    {
        if (!Matrix4x4.Invert(toWorld, out var fromWorld)) return new(Matrix4x4.Identity, default, 0, default);
        if (outer != UiBatch.Clip.None && Matrix4x4.Invert(outer.FromWorld, out var outerToWorld))
        {
            var outerToMask = outerToWorld * fromWorld;
            Vector2 a = Vector2.Transform(outer.Area.Min, outerToMask);
            Vector2 b = Vector2.Transform(outer.Area.Max, outerToMask);
            var min = Vector2.Max(area.Min, Vector2.Min(a, b));
            area = new(min, Vector2.Max(min, Vector2.Min(area.Max, Vector2.Max(a, b))));
        }
        return new(fromWorld, area, MathF.Min(mask.Radius, MathF.Min(area.Width, area.Height) / 2), mask.Softness);
    }
}

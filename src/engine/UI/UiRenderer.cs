using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Draws all user interfaces: those in front of a camera with its world, the others over the finished picture.</summary>
/// <param name="rendered">The texture that a camera draws into, to show it in an image.</param>
sealed class UiRenderer(GL gl, ShaderCache shaders, Func<RenderTexture, uint> rendered) : IDisposable
{
    // Pictures with a texture of their own are another kind for the driver, and may first be shown in the middle of play.
    static readonly Texture oversizedTexture = Texture.Draw(UiAtlas.MaxRegionWidth + 1, 3, static _ => { });

    readonly UiBatch brush = new(gl, shaders, rendered);
    int round;
    int? next;

    /// <summary>Set while a place is drawn ahead.</summary>
    public bool IsWarmUp { get; set; }

    /// <summary>What lies over the screen.</summary>
    public void Draw(uint target, int width, int height)
    {
        if (!Has(null)) return;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        gl.Disable(EnableCap.DepthTest);
        Prepare();
        var flat = Matrix4x4.CreateScale(2f / Screen.Width, 2f / Screen.Height, 0) * Matrix4x4.CreateTranslation(-1, -1, 0);
        for (int i = 0; i < Ui.Roots.Count; i++)
            if (Ui.Roots[i].Camera.OrNull() is null && Ui.Roots[i].IsOnScreen) Draw(Ui.Roots[i], flat, 1, isFlat: true);
        brush.Flush();
        gl.Disable(EnableCap.Blend);
    }

    /// <summary>One root that hangs in front of a camera, into the picture that it is drawing. Near toys stay in front.</summary>
    public void Draw(UiRoot root, Camera camera, in Matrix4x4 view, float height)
    {
        Prepare();
        gl.DepthFunc(DepthFunction.Lequal);
        // All its pictures lie in one plane, and with depths of their own they would flicker through each other.
        gl.DepthMask(false);
        DrawInFrontOfCamera(root, camera, view, height);
        gl.DepthFunc(DepthFunction.Less);
    }

    /// <summary>Gives all that hangs in front of a camera its depth. Without any, the lens would take it for what lies behind it.</summary>
    public void DrawDepth(Camera camera, in Matrix4x4 view, float height)
    {
        if (!Has(camera)) return;
        Prepare();
        gl.DepthFunc(DepthFunction.Lequal);
        gl.DepthMask(true);
        gl.ColorMask(false, false, false, false);
        for (int i = 0; i < Ui.Roots.Count; i++)
            if (Ui.Roots[i].Camera == camera) DrawInFrontOfCamera(Ui.Roots[i], camera, view, height);
        gl.ColorMask(true, true, true, true);
        gl.DepthMask(false);
        gl.DepthFunc(DepthFunction.Less);
        gl.Enable(EnableCap.CullFace);
    }

    /// <summary>Has the pictures and letters ready that a graphic or a mask will soon show, in the size that they will have.</summary>
    public void WarmUp(UiRoot root, Component component)
    {
        if (!component.IsAlive || brush.Atlas.IsNearlyFull) return;
        var camera = root.Camera.OrNull();
        brush.WarmUp(component, camera is null ? 1 : PixelsPerUnit(root, camera, camera.PixelViewport.W), isFlat: camera is null);
    }

    /// <inheritdoc cref="UiAtlas.RemoveUnused"/>
    public void RemoveUnused() => brush.Atlas.RemoveUnused();

    /// <inheritdoc cref="UiAtlas.ReleaseAll"/>
    public void Clear() => brush.Atlas.ReleaseAll();

    public void Dispose() => brush.Dispose();

    static bool Has(Camera? camera)
    {
        for (int i = 0; i < Ui.Roots.Count; i++)
            if (Ui.Roots[i].Camera.OrNull() == camera) return true;
        return false;
    }

    void DrawInFrontOfCamera(UiRoot root, Camera camera, in Matrix4x4 view, float height)
    {
        if (!camera.SharesWorldWith(root.Object)) return;
        Draw(root, view, PixelsPerUnit(root, camera, height), isFlat: false);
        brush.Flush();
    }

    static float PixelsPerUnit(UiRoot root, Camera camera, float height) =>
        camera.ProjectionScale * height / 2 / (camera.OrthographicSize is null ? root.PlaneDistance : 1);

    void Prepare()
    {
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    void Draw(UiRoot root, in Matrix4x4 view, float pixelsPerUnit, bool isFlat)
    {
        brush.Begin(view, pixelsPerUnit, isFlat);
        // What waits beside a sliding page must not show on the next one. A camera has its own frame for that.
        brush.Mask = isFlat && root.Shift != 0 ? new(root.Transform.FromWorld, root.Rect.Area, 0, default) : UiBatch.Clip.None;
        if (IsWarmUp) brush.Show(oversizedTexture, root.Rect.Area, Tint.White);
        for (next = UiOrder.MinOrder; next is { } order;)
        {
            round = order;
            next = null;
            Visit(root.Rect, Tint.White, Matrix4x4.Identity, order: 0);
        }
    }

    // Pressed buttons draw all that they hold smaller; bent is how.
    void Visit(UiRect rect, Tint shade, Matrix4x4 bent, int order)
    {
        UiMask? mask = null;
        var place = rect.Transform.ToWorld;
        var components = rect.Object.Components;
        for (int i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (!component.IsActiveAndEnabled) continue;
            if (component is UiGroup group) shade = shade.WithAlpha(group.IgnoresParentGroups ? group.Alpha : shade.Alpha * group.Alpha);
            else if (component is UiMask found) mask = found;
            else if (component is UiOrder own) order = own.SortingOrder;
            else if (component is UiControl control && control.Appearance is var (scale, tint) && (scale != 1 || tint != Tint.White))
            {
                shade *= tint;
                if (scale != 1 && Matrix4x4.Invert(place, out var back))
                    bent = back * Matrix4x4.CreateScale(scale, scale, 1, new(rect.Area.Centre, 0)) * place * bent;
            }
        }
        if (shade.Alpha <= 0) return;
        place *= bent;
        brush.ToWorld = place;
        bool isDue = UiOrder.IsDue(order, round, ref next);
        for (int i = 0; isDue && i < components.Count; i++)
            if (components[i] is UiGraphic { IsActiveAndEnabled: true } graphic && !brush.Hides(rect.Area.Grown(graphic.Overhang)))
            {
                brush.TintFactor = shade;
                graphic.Draw(brush);
            }
        if (rect.Transform.ChildList.Count == 0) return;
        var around = brush.Mask;
        if (mask is { IsPlain: true }) brush.Mask = IntersectClip(around, place, rect.Area, mask);
        else if (mask is not null) brush.PushMask(mask, rect.Area);
        foreach (var child in rect.Transform.ChildList)
            if (child.Object.IsActive && child.Object.Get<UiRect>() is { } below) Visit(below, shade, bent, order);
        if (mask is { IsPlain: false }) brush.PopMask();
        brush.Mask = around;
    }

    // What two masks leave together, as long as neither is turned against the other.
    static UiBatch.Clip IntersectClip(in UiBatch.Clip outer, Matrix4x4 place, UiArea area, UiMask mask)
    {
        if (!Matrix4x4.Invert(place, out var fromWorld)) return new(Matrix4x4.Identity, default, 0, default);
        if (outer != UiBatch.Clip.None && Matrix4x4.Invert(outer.FromWorld, out var toWorld))
        {
            var toHere = toWorld * fromWorld;
            Vector2 a = Vector2.Transform(outer.Area.Min, toHere);
            Vector2 b = Vector2.Transform(outer.Area.Max, toHere);
            var low = Vector2.Max(area.Min, Vector2.Min(a, b));
            area = new(low, Vector2.Max(low, Vector2.Min(area.Max, Vector2.Max(a, b))));
        }
        return new(fromWorld, area, MathF.Min(mask.Radius, MathF.Min(area.Width, area.Height) / 2), mask.Softness);
    }
}

using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Draws all user interfaces and the texts of the world. Call <see cref="DrawInWorld"/> after the world, while its depths are still there,
/// and <see cref="Draw"/> at the very end.
/// </summary>
public sealed class UiPainter(GL gl) : IDisposable
{
    readonly UiBrush brush = new(gl);

    /// <summary>Draw calls of the last <see cref="Draw"/>.</summary>
    public int Calls => brush.Calls;

    /// <summary>What lies over the screen.</summary>
    public void Draw(uint target, int width, int height)
    {
        brush.Restart();
        Prepare(target, width, height);
        gl.Disable(EnableCap.DepthTest);
        var flat = Matrix4x4.CreateScale(2f / Screen.Width, 2f / Screen.Height, 0) * Matrix4x4.CreateTranslation(-1, -1, 0);
        foreach (var root in Ui.Roots)
            if (!root.Camera.IsAlive()) Draw(root, flat, 1, isFlat: true);
        Finish();
    }

    /// <summary>What hangs in front of this camera, and texts that stand in the world.</summary>
    public void DrawInWorld(Camera camera, uint target, int width, int height)
    {
        Prepare(target, width, height);
        gl.Enable(EnableCap.DepthTest);
        gl.DepthFunc(DepthFunction.Lequal);
        var view = camera.View(width / (float)height);
        float zoom = camera.Zoom * height / 2;
        foreach (var text in TextRenderer.All)
        {
            if ((camera.Sees & 1u << text.Object.Layer) == 0) continue;
            float depth = camera.FlatSize is null ? Vector3.Dot(text.Transform.Position - camera.Transform.Position, camera.Transform.Forward) : 1;
            if (depth <= camera.Near && camera.FlatSize is null) continue;
            brush.Begin(view, zoom / depth, isFlat: false);
            brush.Place = text.Transform.ToWorld;
            brush.Write(text.Layout, text.Area, text.Colour);
        }
        foreach (var root in Ui.Roots)
            if (root.Camera == camera) Draw(root, view, camera.FlatSize is null ? zoom / root.PlaneDistance : zoom, isFlat: false);
        Finish();
        gl.DepthFunc(DepthFunction.Less);
    }

    public void Dispose() => brush.Dispose();

    void Prepare(uint target, int width, int height)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        gl.DepthMask(true);
        // The picture itself stays opaque.
        gl.BlendFuncSeparate(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.Zero, BlendingFactor.One);
    }

    void Finish()
    {
        brush.Flush();
        gl.Disable(EnableCap.Blend);
    }

    void Draw(UiRoot root, in Matrix4x4 view, float pixelsPerUnit, bool isFlat)
    {
        brush.Begin(view, pixelsPerUnit, isFlat);
        brush.Mask = UiBrush.Clip.None;
        Visit(root.Rect, Tint.White, Matrix4x4.Identity);
    }

    // Pressed buttons draw all that they hold smaller; bent is how.
    void Visit(UiRect rect, Tint shade, Matrix4x4 bent)
    {
        UiMask? mask = null;
        var place = rect.Transform.ToWorld;
        foreach (var component in rect.Object.Components)
        {
            if (!component.IsRunning) continue;
            if (component is UiGroup group) shade = shade.Faded(group.IgnoresOthers ? group.Alpha : shade.Alpha * group.Alpha);
            else if (component is UiMask found) mask = found;
            else if (component is UiControl control && control.Look is var (scale, tint) && (scale != 1 || tint != Tint.White))
            {
                shade *= tint;
                if (scale != 1 && Matrix4x4.Invert(place, out var back))
                    bent = back * Matrix4x4.CreateScale(scale, scale, 1, new(rect.Area.Centre, 0)) * place * bent;
            }
        }
        if (shade.Alpha <= 0) return;
        place *= bent;
        brush.Place = place;
        foreach (var component in rect.Object.Components)
            if (component is UiGraphic { IsRunning: true } graphic && !brush.Hides(rect.Area.Grown(graphic.Overhang)))
            {
                brush.Shade = shade;
                graphic.Paint(brush);
            }
        if (rect.Transform.ChildList.Count == 0) return;
        var around = brush.Mask;
        if (mask is not null) brush.Mask = Cut(around, place, rect.Area, mask.Radius);
        foreach (var child in rect.Transform.ChildList)
            if (child.Object.IsActive && child.Object.Get<UiRect>() is { } below) Visit(below, shade, bent);
        brush.Mask = around;
    }

    // What two masks leave together, as long as neither is turned against the other.
    static UiBrush.Clip Cut(in UiBrush.Clip outer, Matrix4x4 place, UiArea area, float radius)
    {
        if (!Matrix4x4.Invert(place, out var fromWorld)) return new(Matrix4x4.Identity, default, 0);
        if (outer != UiBrush.Clip.None && Matrix4x4.Invert(outer.FromWorld, out var toWorld))
        {
            var toHere = toWorld * fromWorld;
            Vector2 a = Vector2.Transform(outer.Area.Low, toHere), b = Vector2.Transform(outer.Area.High, toHere);
            var low = Vector2.Max(area.Low, Vector2.Min(a, b));
            area = new(low, Vector2.Max(low, Vector2.Min(area.High, Vector2.Max(a, b))));
        }
        return new(fromWorld, area, MathF.Min(radius, MathF.Min(area.Width, area.Height) / 2));
    }
}

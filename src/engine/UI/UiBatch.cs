using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Collects what user interfaces show and draws it in as few calls as it can: a new one begins only where another mask or a very large
/// picture does.
/// </summary>
sealed unsafe class UiBatch : IDisposable
{
    const int MaxQuads = 16384;

    // As many as the shader has; their pictures lie on the units from FirstShapeUnit on.
    const int MaxShapes = 4;
    const int FirstShapeUnit = 4;

    static readonly (string ToShape, string Form, string Window, string Sheet)[] shapeNames =
        [.. Enumerable.Range(0, MaxShapes).Select(i => ($"toShape[{i}]", $"shapeForm[{i}]", $"shapeWindow[{i}]", $"shape{i}"))];

    /// <param name="FromWorld">To the mask's units, counted from its middle.</param>
    /// <param name="Form">Half its size, the radius of its corners, and 1 if it is inverted.</param>
    /// <param name="Window">Where its picture lies in the texture: the middle, and half the way to the upper right.</param>
    readonly record struct Shape(Matrix4x4 FromWorld, Vector4 Form, Vector4 Window, uint Texture);

    [StructLayout(LayoutKind.Sequential)]
    record struct Corner(Vector3 Position, Vector2 TextureCoordinate, uint Tint);

    /// <summary>What a mask leaves of the world.</summary>
    public readonly record struct Clip(Matrix4x4 FromWorld, UiArea Area, float Radius, Vector2 Softness)
    {
        public static readonly Clip None = new(Matrix4x4.Identity, new(new(-1e9f), new(1e9f)), 0, default);
    }

    readonly GL gl;
    readonly ShaderProgram plain;
    readonly ShaderProgram shaped;
    readonly UiAtlas atlas;
    readonly uint vertices;
    readonly uint buffer;
    readonly uint indices;
    readonly Corner[] corners = new Corner[MaxQuads * 4];
    readonly List<Shape> shapes = [];
    int count;
    uint texture;
    Clip clip = Clip.None;
    Matrix4x4 view;
    Matrix4x4 place;
    float pixelsPerUnit;
    bool isFlat;
    bool isUpright;
    bool isWarmUp;

    public UiBatch(GL gl, ShaderCache shaders, Func<RenderTexture, uint> rendered)
    {
        (this.gl, plain, atlas) = (gl, shaders.Get("ui.vert", "ui.frag"), new(gl, rendered));
        shaped = shaders.Get("ui.vert", "ui.frag", "#define SHAPED");
        atlas.Cleared += Flush;
        vertices = gl.GenVertexArray();
        gl.BindVertexArray(vertices);
        buffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        uint size = (uint)sizeof(Corner);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, size, (void*)12);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)20);
        for (uint i = 0; i < 3; i++) gl.EnableVertexAttribArray(i);
        indices = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);
        var order = new ushort[MaxQuads * 6];
        for (int i = 0; i < MaxQuads; i++)
            for (int k = 0; k < 6; k++) order[i * 6 + k] = (ushort)(i * 4 + k switch { 0 => 0, 1 or 3 => 1, 2 or 5 => 2, _ => 3 });
        gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, order, BufferUsageARB.StaticDraw);
    }

    /// <summary>Everything drawn from here on is multiplied by it.</summary>
    public Tint TintFactor { get; set; } = Tint.White;

    /// <summary>Where on the way from its own space to the world the next things stand.</summary>
    public Matrix4x4 ToWorld
    {
        get => place;
        set
        {
            place = value;
            isUpright = isFlat && value.M12 == 0 && value.M21 == 0 && value.M11 > 0 && MathF.Abs(value.M11 - value.M22) < 1e-5f * value.M11;
        }
    }

    public Clip Mask
    {
        get => clip;
        set
        {
            if (clip == value) return;
            Flush();
            clip = value;
        }
    }

    /// <param name="pixelsPerUnit">How large one unit of the world shows.</param>
    /// <param name="isFlat">The world's units are the screen's pixels.</param>
    public void Begin(in Matrix4x4 view, float pixelsPerUnit, bool isFlat)
    {
        Flush();
        this.view = view;
        this.pixelsPerUnit = pixelsPerUnit;
        this.isFlat = isFlat;
    }

    /// <summary>Finds all that one thing shows, and draws nothing. Call it between two pictures.</summary>
    public void WarmUp(Component component, float pixelsPerUnit, bool isFlat)
    {
        this.pixelsPerUnit = pixelsPerUnit;
        this.isFlat = isFlat;
        isWarmUp = true;
        ToWorld = component.Transform.ToWorld;
        try
        {
            if (component is UiGraphic graphic) graphic.Draw(this);
            else if (component is UiMask { Shape: { } shape }) atlas.Standalone(shape.Source);
        }
        finally { isWarmUp = false; }
    }

    /// <summary>Cuts all that follows to a mask that stands at <see cref="ToWorld"/>, until it is popped.</summary>
    public void PushMask(UiMask mask, UiArea area)
    {
        Flush();
        Matrix4x4.Invert(Matrix4x4.CreateTranslation(new(area.Centre, 0)) * place, out var fromWorld);
        var half = area.Size / 2;
        var form = new Vector4(half, MathF.Min(mask.Radius, MathF.Min(half.X, half.Y)), mask.IsInverted ? 1 : 0);
        var stamp = mask.Shape is { } texture ? atlas.Standalone(texture.Source) : atlas.White;
        var (low, high) = SourceAreaOf(stamp, mask.Shape?.SourceArea ?? default);
        Vector2 centre = (low + high) / 2;
        Vector2 offset = (high - low) / 2;
        shapes.Add(new(fromWorld, form, new(centre.X, centre.Y, offset.X, -offset.Y), stamp.Texture));
    }

    public void PopMask()
    {
        Flush();
        shapes.RemoveAt(shapes.Count - 1);
    }

    /// <summary>Whether the mask hides the whole area.</summary>
    public bool Hides(UiArea area)
    {
        if (clip.Radius == 0 && clip.Area.Min.X < -1e8f) return false;
        var toClip = place * clip.FromWorld;
        Vector2 min = new(float.MaxValue);
        Vector2 max = new(float.MinValue);
        for (int i = 0; i < 4; i++)
        {
            var corner = Vector2.Transform(area.PointAt(new(i & 1, i >> 1)), toClip);
            min = Vector2.Min(min, corner);
            max = Vector2.Max(max, corner);
        }
        return min.X >= clip.Area.Max.X || min.Y >= clip.Area.Max.Y || max.X <= clip.Area.Min.X || max.Y <= clip.Area.Min.Y;
    }

    public void Show(Texture? texture, UiArea area, Tint tint, float filled = 1, UiFill from = UiFill.Left)
    {
        // What is still to fade in is wanted too.
        if (filled <= 0 || tint.Alpha <= 0 && !isWarmUp || texture is { Source.IsPending: true }) return;
        var (stamp, low, high) = FindRegion(texture, area.Size);
        if (from == UiFill.Radial && filled < 1) AddRadialFill(stamp.Texture, area, low, high, tint, filled);
        else Add(stamp.Texture, area, low, high, FilledPart(area, filled, from), tint);
    }

    /// <summary>Nine pieces: corners as they are, sides and middle stretched.</summary>
    public void AddSliced(Texture texture, UiArea area, UiInsets edges, float scale, Tint tint, float filled = 1, UiFill from = UiFill.Left)
    {
        if (filled <= 0 || tint.Alpha <= 0) return;
        var (stamp, low, high) = FindRegion(texture, new Vector2(texture.Width, texture.Height) * scale);
        // In a rectangle that is too small the borders share what there is.
        var border = edges.Sum * scale;
        float fit = scale * MathF.Min(1, MathF.Min(area.Width / MathF.Max(border.X, 1e-3f), area.Height / MathF.Max(border.Y, 1e-3f)));
        var perPixel = (high - low) / new Vector2(texture.Width, texture.Height);
        ReadOnlySpan<float> xs = stackalloc[] { area.Min.X, area.Min.X + edges.Left * fit, area.Max.X - edges.Right * fit, area.Max.X };
        ReadOnlySpan<float> ys = stackalloc[] { area.Max.Y, area.Max.Y - edges.Top * fit, area.Min.Y + edges.Bottom * fit, area.Min.Y };
        ReadOnlySpan<float> us = stackalloc[] { low.X, low.X + edges.Left * perPixel.X, high.X - edges.Right * perPixel.X, high.X };
        ReadOnlySpan<float> vs = stackalloc[] { low.Y, low.Y + edges.Top * perPixel.Y, high.Y - edges.Bottom * perPixel.Y, high.Y };
        var shown = FilledPart(area, filled, from);
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
                Add(stamp.Texture, new(new(xs[column], ys[row + 1]), new(xs[column + 1], ys[row])), new(us[column], vs[row]),
                    new(us[column + 1], vs[row + 1]), shown, tint);
    }

    public void AddText(TextLayout text, UiArea area, Tint tint)
    {
        if (tint.Alpha <= 0 || text.Letters.Count == 0) return;
        float needed = text.Size * new Vector3(place.M11, place.M12, place.M13).Length() * pixelsPerUnit;
        if (needed < 1) return;
        int quarters = text.RasterSize(needed);
        // One pixel of the drawn letters in units of the text.
        float unit = text.Size * 4 / quarters;
        bool isExact = isUpright && MathF.Abs(unit * place.M11 - 1) < .02f;
        var corner = new Vector2(area.Min.X, area.Max.Y);
        foreach (var letter in text.Letters)
        {
            var position = corner + letter.Position;
            var colour = letter.Colour is { } own ? own * Tint.White.WithAlpha(tint.Alpha) : tint;
            if (isExact)
            {
                float x = place.M41 + position.X * place.M11;
                float left = MathF.Floor(x);
                var stamp = atlas.GetLetter(letter.Face, letter.Id, quarters, (int)((x - left) * UiAtlas.SubpixelSteps));
                if (stamp.Texture == 0) continue;
                var low = new Vector2(left, MathF.Round(place.M42 + position.Y * place.M22)) + stamp.Offset;
                Add(stamp.Texture, new(low, low + stamp.Pixels), stamp.Low, stamp.High, colour, isPlaced: true);
            }
            else
            {
                var stamp = atlas.GetLetter(letter.Face, letter.Id, quarters, 0);
                if (stamp.Texture == 0) continue;
                var low = position + stamp.Offset * unit;
                Add(stamp.Texture, new(low, low + stamp.Pixels * unit), stamp.Low, stamp.High, colour);
            }
        }
    }

    public void Flush()
    {
        if (count == 0) return;
        var program = shapes.Count > 0 ? shaped : plain;
        program.Use();
        program.Set("view", view);
        program.Set("sheet", 0);
        program.Set("toClip", clip.FromWorld);
        program.Set("clip", new Vector4(clip.Area.Centre, clip.Area.Width / 2, clip.Area.Height / 2));
        float a = clip.FromWorld.M11;
        float b = clip.FromWorld.M12;
        program.Set("clipEdge", new Vector2(clip.Radius, pixelsPerUnit / MathF.Max(MathF.Sqrt(a * a + b * b), 1e-6f)));
        float x = clip.Softness.X;
        float y = clip.Softness.Y;
        program.Set("clipFade", new Vector4(x > 0 ? 1 / x : 0, y > 0 ? 1 / y : 0, x > 0 ? 0 : 1, y > 0 ? 0 : 1));
        if (program == shaped) UploadMasks(program);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.BindVertexArray(vertices);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        gl.BufferData<Corner>(BufferTargetARB.ArrayBuffer, corners.AsSpan(0, count * 4), BufferUsageARB.StreamDraw);
        gl.DrawElements(PrimitiveType.Triangles, (uint)count * 6, DrawElementsType.UnsignedShort, null);
        count = 0;
    }

    internal UiAtlas Atlas => atlas;

    public void Dispose()
    {
        atlas.Dispose();
        gl.DeleteBuffer(buffer);
        gl.DeleteBuffer(indices);
        gl.DeleteVertexArray(vertices);
    }

    void UploadMasks(ShaderProgram program)
    {
        int used = Math.Min(shapes.Count, MaxShapes);
        program.Set("shapes", used);
        for (int i = 0; i < used; i++)
        {
            program.Set(shapeNames[i].ToShape, shapes[i].FromWorld);
            program.Set(shapeNames[i].Form, shapes[i].Form);
            program.Set(shapeNames[i].Window, shapes[i].Window);
            program.Set(shapeNames[i].Sheet, FirstShapeUnit + i);
            gl.ActiveTexture(TextureUnit.Texture0 + FirstShapeUnit + i);
            gl.BindTexture(TextureTarget.Texture2D, shapes[i].Texture);
        }
    }

    static (Vector2 Low, Vector2 High) SourceAreaOf(UiAtlas.Region stamp, Vector4 window)
    {
        var low = stamp.Low + (stamp.High - stamp.Low) * new Vector2(window.X, window.Y);
        return (low, low + (stamp.High - stamp.Low) * new Vector2(window.Z, window.W));
    }

    // The stamp, and which part of it the picture is.
    (UiAtlas.Region, Vector2 Low, Vector2 High) FindRegion(Texture? texture, Vector2 size)
    {
        if (texture is null) return (atlas.White, atlas.White.Low, atlas.White.High);
        var window = texture.SourceArea;
        var scale = new Vector2(new Vector3(place.M11, place.M12, place.M13).Length(),
            new Vector3(place.M21, place.M22, place.M23).Length());
        var stamp = atlas.GetTexture(texture.Source, size * scale * pixelsPerUnit / new Vector2(window.Z, window.W));
        var (low, high) = SourceAreaOf(stamp, window);
        return (stamp, low, high);
    }

    static UiArea FilledPart(UiArea area, float filled, UiFill from) => from switch
    {
        UiFill.Left => area with { Max = area.PointAt(new(filled, 1)) },
        UiFill.Right => area with { Min = area.PointAt(new(1 - filled, 0)) },
        UiFill.Bottom => area with { Max = area.PointAt(new(1, filled)) },
        UiFill.Top => area with { Min = area.PointAt(new(0, 1 - filled)) },
        _ => area,
    };

    // A clock's hand wipes over eight triangles, from corner to corner and side to side.
    void AddRadialFill(uint sheet, UiArea area, Vector2 low, Vector2 high, Tint tint, float filled)
    {
        Span<Vector2> rim = [new(.5f, 1), new(1, 1), new(1, .5f), new(1, 0), new(.5f, 0), new(0, 0), new(0, .5f), new(0, 1), new(.5f, 1)];
        for (int i = 0; i < 8 && filled * 8 > i; i++)
        {
            Vector2 from = rim[i];
            Vector2 to = rim[i + 1];
            if (filled * 8 < i + 1)
            {
                // The hand's way, met with this piece of the rim.
                float angle = filled * MathF.Tau;
                var hand = new Vector2(MathF.Sin(angle), MathF.Cos(angle));
                hand *= .5f / MathF.Max(MathF.Abs(hand.X), MathF.Abs(hand.Y));
                to = hand + new Vector2(.5f);
            }
            Add(sheet, tint, Spot(new(.5f), low, high), Spot(from, low, high), Spot(to, low, high), Spot(to, low, high));
        }

        (Vector3, Vector2) Spot(Vector2 fraction, Vector2 low, Vector2 high) =>
            (Vector3.Transform(new(area.PointAt(fraction), 0), place),
                new(low.X + (high.X - low.X) * fraction.X, high.Y + (low.Y - high.Y) * fraction.Y));
    }

    // Pictures count downwards from their upper left corner.
    void Add(uint sheet, UiArea area, Vector2 upperLeft, Vector2 lowerRight, UiArea shown, Tint tint)
    {
        Vector2 low = Vector2.Max(area.Min, shown.Min);
        Vector2 high = Vector2.Min(area.Max, shown.Max);
        if (low.X >= high.X || low.Y >= high.Y) return;
        var perUnit = (lowerRight - upperLeft) / area.Size;
        var first = upperLeft + perUnit * new Vector2(low.X - area.Min.X, area.Max.Y - high.Y);
        Add(sheet, new(low, high), first, first + perUnit * (high - low), tint);
    }

    void Add(uint sheet, UiArea area, Vector2 upperLeft, Vector2 lowerRight, Tint tint, bool isPlaced = false)
    {
        Vector3 a = new(area.Min, 0);
        Vector3 b = new(area.Max.X, area.Min.Y, 0);
        Vector3 c = new(area.Min.X, area.Max.Y, 0);
        Vector3 d = new(area.Max, 0);
        if (!isPlaced)
        {
            a = Vector3.Transform(a, place);
            b = Vector3.Transform(b, place);
            c = Vector3.Transform(c, place);
            d = Vector3.Transform(d, place);
        }
        Add(sheet, tint, (a, new(upperLeft.X, lowerRight.Y)), (b, lowerRight), (c, upperLeft), (d, new(lowerRight.X, upperLeft.Y)));
    }

    void Add(uint sheet, Tint tint, (Vector3 At, Vector2 Spot) a, (Vector3 At, Vector2 Spot) b, (Vector3 At, Vector2 Spot) c,
        (Vector3 At, Vector2 Spot) d)
    {
        if (isWarmUp) return;
        if (count == MaxQuads || sheet != texture) Flush();
        texture = sheet;
        uint packed = (tint * TintFactor).Packed;
        int at = count++ * 4;
        corners[at] = new(a.At, a.Spot, packed);
        corners[at + 1] = new(b.At, b.Spot, packed);
        corners[at + 2] = new(c.At, c.Spot, packed);
        corners[at + 3] = new(d.At, d.Spot, packed);
    }
}

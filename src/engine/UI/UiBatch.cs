using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Batches the quads of user interfaces, to draw them with as few draw calls as possible. A new draw call begins only when the mask or the
/// texture changes.
/// </summary>
sealed unsafe class UiBatch : IDisposable
{
    const int MaxQuads = 16384;

    // Maximum number of shape masks, and the texture unit of the first one.
    const int MaxShapes = 4;
    const int FirstShapeUnit = 4;

    // Names of the shader's uniforms for each shape mask.
    static readonly (string FromWorld, string Form, string Window, string Texture)[] shapeUniforms =
        [.. Enumerable.Range(0, MaxShapes).Select(i => ($"worldToMask[{i}]", $"maskForm[{i}]", $"maskWindow[{i}]", $"mask{i}"))];

    /// <summary>Shader parameters of a mask with a shape, or of an inverted mask.</summary>
    /// <param name="FromWorld">Matrix from world space to the local space of the mask, whose origin is its centre.</param>
    /// <param name="Form">Half the width and height, the corner radius, and 1 if the mask is inverted.</param>
    /// <param name="Window">Area in the texture: its centre, and the offset from there to the upper right corner.</param>
    readonly record struct ShapeMask(Matrix4x4 FromWorld, Vector4 Form, Vector4 Window, uint Texture);

    [StructLayout(LayoutKind.Sequential)]
    record struct Vertex(Vector3 Position, Vector2 TextureCoordinate, uint Tint);

    /// <summary>Clipping rectangle with rounded corners. Nothing is drawn outside it.</summary>
    public readonly record struct Clip(Matrix4x4 FromWorld, UiArea Area, float Radius, Vector2 Softness)
    {
        public static readonly Clip None = new(Matrix4x4.Identity, new(new(-1e9f), new(1e9f)), 0, default);
    }

    readonly GL gl;
    readonly ShaderProgram plainProgram;
    readonly ShaderProgram shapedProgram;
    readonly UiAtlas atlas;
    readonly uint vertexArray;
    readonly uint vertexBuffer;
    readonly uint indexBuffer;
    readonly Vertex[] vertices = new Vertex[MaxQuads * 4];
    readonly List<ShapeMask> shapeMasks = [];
    int quadCount;
    uint currentTexture;
    Clip clip = Clip.None;
    Matrix4x4 viewProjection;
    Matrix4x4 toWorld;
    float pixelsPerUnit;
    bool isFlat;
    bool isUpright;
    bool isWarmingUp;

    public UiBatch(GL gl, ShaderCache shaders, Func<RenderTexture, uint> getRenderedTexture)
    {
        this.gl = gl;
        plainProgram = shaders.Get("ui.vert", "ui.frag");
        atlas = new(gl, getRenderedTexture);
        shapedProgram = shaders.Get("ui.vert", "ui.frag", defines: "#define SHAPED");
        atlas.Cleared += Flush;
        vertexArray = gl.GenVertexArray();
        gl.BindVertexArray(vertexArray);
        vertexBuffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        DefineAttributes();
        indexBuffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, CreateIndices(), BufferUsageARB.StaticDraw);
    }

    // Defines the vertex attributes of ui.vert, in the order of the fields in Vertex.
    void DefineAttributes()
    {
        uint size = (uint)sizeof(Vertex);
        int coordinateOffset = sizeof(Vector3);
        int tintOffset = coordinateOffset + sizeof(Vector2);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, size, (void*)coordinateOffset);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)tintOffset);
        for (uint i = 0; i < 3; i++) gl.EnableVertexAttribArray(i);
    }

    internal UiAtlas Atlas => atlas;

    /// <summary>Tint of all following elements, which is multiplied with their own colours.</summary>
    public RgbaColour TintFactor { get; set; } = RgbaColour.White;

    /// <summary>Matrix from the local space of all following elements to world space.</summary>
    public Matrix4x4 ToWorld
    {
        get => toWorld;
        set
        {
            toWorld = value;
            isUpright = isFlat && value.M12 == 0 && value.M21 == 0 && value.M11 > 0 && MathF.Abs(value.M11 - value.M22) < 1e-5f * value.M11;
        }
    }

    /// <summary>Clipping rectangle for all following elements.</summary>
    public Clip ClipArea
    {
        get => clip;
        set
        {
            if (clip == value) return;
            Flush();
            clip = value;
        }
    }

    /// <summary>Begins drawing a user interface.</summary>
    /// <param name="pixelsPerUnit">Size of a world unit on the screen, in pixels.</param>
    /// <param name="isFlat">Whether world units are screen pixels.</param>
    public void Begin(in Matrix4x4 viewProjection, float pixelsPerUnit, bool isFlat)
    {
        Flush();
        this.viewProjection = viewProjection;
        this.pixelsPerUnit = pixelsPerUnit;
        this.isFlat = isFlat;
    }

    /// <summary>Adds all images and letters of a component to the atlas without drawing them. Must be called between two frames.</summary>
    public void WarmUp(Component component, float pixelsPerUnit, bool isFlat)
    {
        this.pixelsPerUnit = pixelsPerUnit;
        this.isFlat = isFlat;
        isWarmingUp = true;
        ToWorld = component.Transform.LocalToWorld;
        try
        {
            if (component is UiGraphic graphic) graphic.Draw(this);
            else if (component is UiMask { ShapeTexture: { } shape }) atlas.GetStandaloneTexture(shape.Source);
        }
        finally { isWarmingUp = false; }
    }

    /// <summary>
    /// Applies a mask to all following elements until <see cref="PopMask"/> is called. The mask is transformed by <see cref="ToWorld"/>.
    /// </summary>
    public void PushMask(UiMask mask, UiArea area)
    {
        Flush();
        Matrix4x4.Invert(Matrix4x4.CreateTranslation(new(area.Centre, 0)) * toWorld, out var fromWorld);
        var halfSize = area.Size / 2;
        float radius = MathF.Min(mask.Radius, MathF.Min(halfSize.X, halfSize.Y));
        var form = new Vector4(halfSize, radius, mask.IsInverted ? 1 : 0);
        var region = mask.ShapeTexture is { } shape ? atlas.GetStandaloneTexture(shape.Source) : atlas.White;
        region = region.Part(mask.ShapeTexture?.SourceArea ?? default);
        Vector2 centre = (region.UpperLeft + region.LowerRight) / 2;
        Vector2 offset = (region.LowerRight - region.UpperLeft) / 2;
        shapeMasks.Add(new(fromWorld, form, new(centre.X, centre.Y, offset.X, -offset.Y), region.Texture));
    }

    /// <summary>Removes the most recently added mask.</summary>
    public void PopMask()
    {
        Flush();
        shapeMasks.RemoveAt(shapeMasks.Count - 1);
    }

    /// <summary>Whether the current <see cref="ClipArea"/> hides an area completely.</summary>
    public bool Hides(UiArea area)
    {
        bool isUnmasked = clip.Radius == 0 && clip.Area.Min.X < -1e8f;
        if (isUnmasked) return false;
        var toClip = toWorld * clip.FromWorld;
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

    /// <summary>Adds an image that fills an area. Without a texture, adds a plain rectangle.</summary>
    /// <param name="fillAmount">Visible fraction of the image, from 0 to 1.</param>
    /// <param name="fillOrigin">Side from which the image is filled.</param>
    public void AddImage(Texture? texture, UiArea area, RgbaColour tint, float fillAmount = 1, UiFill fillOrigin = UiFill.Left)
    {
        // During a warm-up, transparent images are included, since they may be about to fade in.
        if (fillAmount <= 0 || tint.Alpha <= 0 && !isWarmingUp || texture is { Source.IsPending: true }) return;
        var region = FindRegion(texture, area.Size);
        if (fillOrigin == UiFill.Radial && fillAmount < 1) AddRadialFill(region, area, tint, fillAmount);
        else AddCropped(region, area, FilledPart(area, fillAmount, fillOrigin), tint);
    }

    /// <summary>Adds a nine-slice image, whose corners keep their size while the rest is stretched.</summary>
    /// <param name="edges">Widths of the outer slices, in pixels of the texture.</param>
    /// <param name="scale">Scale of the corners, in units per texture pixel.</param>
    /// <param name="fillAmount">Visible fraction of the image, from 0 to 1.</param>
    /// <param name="fillOrigin">Side from which the image is filled.</param>
    public void AddSliced(Texture texture, UiArea area, UiInsets edges, float scale, RgbaColour tint, float fillAmount = 1,
        UiFill fillOrigin = UiFill.Left)
    {
        if (fillAmount <= 0 || tint.Alpha <= 0) return;
        var textureSize = new Vector2(texture.Width, texture.Height);
        var region = FindRegion(texture, textureSize * scale);
        Vector2 low = region.UpperLeft;
        Vector2 high = region.LowerRight;
        var perPixel = (high - low) / textureSize;
        // The borders shrink if there is not enough space for both.
        var borderSize = edges.Sum * scale;
        float fit = MathF.Min(area.Width / MathF.Max(borderSize.X, 1e-3f), area.Height / MathF.Max(borderSize.Y, 1e-3f));
        float fittedScale = scale * MathF.Min(1, fit);
        ReadOnlySpan<float> xs =
            stackalloc[] { area.Min.X, area.Min.X + edges.Left * fittedScale, area.Max.X - edges.Right * fittedScale, area.Max.X };
        ReadOnlySpan<float> ys =
            stackalloc[] { area.Max.Y, area.Max.Y - edges.Top * fittedScale, area.Min.Y + edges.Bottom * fittedScale, area.Min.Y };
        ReadOnlySpan<float> us = stackalloc[] { low.X, low.X + edges.Left * perPixel.X, high.X - edges.Right * perPixel.X, high.X };
        ReadOnlySpan<float> vs = stackalloc[] { low.Y, low.Y + edges.Top * perPixel.Y, high.Y - edges.Bottom * perPixel.Y, high.Y };
        var visibleArea = FilledPart(area, fillAmount, fillOrigin);
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                var slice = new UiArea(new(xs[column], ys[row + 1]), new(xs[column + 1], ys[row]));
                var part = region with { UpperLeft = new(us[column], vs[row]), LowerRight = new(us[column + 1], vs[row + 1]) };
                AddCropped(part, slice, visibleArea, tint);
            }
        }
    }

    /// <summary>Adds the letters of a text, whose upper left corner is placed at that of the area.</summary>
    public void AddText(TextLayout text, UiArea area, RgbaColour tint)
    {
        if (tint.Alpha <= 0 || text.Letters.Count == 0) return;
        float sizeInPixels = text.FontSize * new Vector3(toWorld.M11, toWorld.M12, toWorld.M13).Length() * pixelsPerUnit;
        if (sizeInPixels < 1) return;
        int quarterPixels = text.UpdateRasterSize(sizeInPixels);
        // Size of a pixel in the rasterised letters, in units of the text.
        float unit = text.FontSize * 4 / quarterPixels;
        // If the letters are displayed in their exact rasterised size, they are aligned to screen pixels, which makes them sharp.
        bool alignsToPixels = isUpright && MathF.Abs(unit * toWorld.M11 - 1) < .02f;
        var corner = new Vector2(area.Min.X, area.Max.Y);
        foreach (var letter in text.Letters)
        {
            var colour = letter.Colour is { } own ? own * RgbaColour.White.WithAlpha(tint.Alpha) : tint;
            if (alignsToPixels) AddAlignedLetter(letter, corner + letter.Position, quarterPixels, colour);
            else AddScaledLetter(letter, corner + letter.Position, quarterPixels, unit, colour);
        }
    }

    /// <summary>Draws all batched quads.</summary>
    public void Flush()
    {
        if (quadCount == 0) return;
        var program = shapeMasks.Count > 0 ? shapedProgram : plainProgram;
        program.Use();
        program.Set("viewProjection", viewProjection);
        program.Set("image", 0);
        SetClip(program);
        if (program == shapedProgram) SetShapeMasks(program);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, currentTexture);
        gl.BindVertexArray(vertexArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BufferData<Vertex>(BufferTargetARB.ArrayBuffer, vertices.AsSpan(0, quadCount * 4), BufferUsageARB.StreamDraw);
        gl.DrawElements(PrimitiveType.Triangles, (uint)quadCount * 6, DrawElementsType.UnsignedShort, null);
        quadCount = 0;
    }

    public void Dispose()
    {
        atlas.Dispose();
        gl.DeleteBuffer(vertexBuffer);
        gl.DeleteBuffer(indexBuffer);
        gl.DeleteVertexArray(vertexArray);
    }

    void AddAlignedLetter(in TextLayout.Letter letter, Vector2 position, int quarterPixels, RgbaColour colour)
    {
        float x = toWorld.M41 + position.X * toWorld.M11;
        float y = toWorld.M42 + position.Y * toWorld.M22;
        float left = MathF.Floor(x);
        int subpixel = (int)((x - left) * UiAtlas.SubpixelSteps);
        var region = atlas.GetLetter(letter.Face, letter.Id, quarterPixels, subpixel);
        if (region.Texture == 0) return;
        var lowerLeft = new Vector2(left, MathF.Round(y)) + region.Offset;
        AddQuad(region, new(lowerLeft, lowerLeft + region.Pixels), colour, isInWorld: true);
    }

    /// <param name="unit">Size of a pixel in the rasterised letter, in units of the text.</param>
    void AddScaledLetter(in TextLayout.Letter letter, Vector2 position, int quarterPixels, float unit, RgbaColour colour)
    {
        var region = atlas.GetLetter(letter.Face, letter.Id, quarterPixels, subpixel: 0);
        if (region.Texture == 0) return;
        var lowerLeft = position + region.Offset * unit;
        AddQuad(region, new(lowerLeft, lowerLeft + region.Pixels * unit), colour);
    }

    // Creates the indices of two triangles for each quad.
    static ushort[] CreateIndices()
    {
        ReadOnlySpan<int> corners = [0, 1, 2, 1, 3, 2];
        var result = new ushort[MaxQuads * 6];
        for (int quad = 0; quad < MaxQuads; quad++)
        {
            for (int i = 0; i < 6; i++) result[quad * 6 + i] = (ushort)(quad * 4 + corners[i]);
        }
        return result;
    }

    void SetClip(ShaderProgram program)
    {
        program.Set("worldToClip", clip.FromWorld);
        program.Set("clipArea", new Vector4(clip.Area.Centre, clip.Area.Width / 2, clip.Area.Height / 2));
        float a = clip.FromWorld.M11;
        float b = clip.FromWorld.M12;
        float clipScale = MathF.Max(MathF.Sqrt(a * a + b * b), 1e-6f);
        program.Set("clipEdge", new Vector2(clip.Radius, pixelsPerUnit / clipScale));
        float x = clip.Softness.X;
        float y = clip.Softness.Y;
        program.Set("clipFade", new Vector4(x > 0 ? 1 / x : 0, y > 0 ? 1 / y : 0, x > 0 ? 0 : 1, y > 0 ? 0 : 1));
    }

    void SetShapeMasks(ShaderProgram program)
    {
        int count = Math.Min(shapeMasks.Count, MaxShapes);
        program.Set("maskCount", count);
        for (int i = 0; i < count; i++)
        {
            program.Set(shapeUniforms[i].FromWorld, shapeMasks[i].FromWorld);
            program.Set(shapeUniforms[i].Form, shapeMasks[i].Form);
            program.Set(shapeUniforms[i].Window, shapeMasks[i].Window);
            program.Set(shapeUniforms[i].Texture, FirstShapeUnit + i);
            gl.ActiveTexture(TextureUnit.Texture0 + FirstShapeUnit + i);
            gl.BindTexture(TextureTarget.Texture2D, shapeMasks[i].Texture);
        }
    }

    // Returns the region of the texture atlas that contains a texture.
    UiAtlas.Region FindRegion(Texture? texture, Vector2 size)
    {
        if (texture is null) return atlas.White;
        var scale = new Vector2(new Vector3(toWorld.M11, toWorld.M12, toWorld.M13).Length(),
            new Vector3(toWorld.M21, toWorld.M22, toWorld.M23).Length());
        var sourceArea = texture.SourceArea;
        return atlas.GetTexture(texture.Source, size * scale * pixelsPerUnit / sourceArea.Size).Part(sourceArea);
    }

    static UiArea FilledPart(UiArea area, float fillAmount, UiFill fillOrigin) => fillOrigin switch
    {
        UiFill.Left => area with { Max = area.PointAt(new(fillAmount, 1)) },
        UiFill.Right => area with { Min = area.PointAt(new(1 - fillAmount, 0)) },
        UiFill.Bottom => area with { Max = area.PointAt(new(1, fillAmount)) },
        UiFill.Top => area with { Min = area.PointAt(new(0, 1 - fillAmount)) },
        _ => area,
    };

    // Adds a radial fill: up to eight triangles around the centre of the area, clockwise from the top. The last triangle is cut off at the
    // fill angle.
    void AddRadialFill(UiAtlas.Region region, UiArea area, RgbaColour tint, float fillAmount)
    {
        const int Segments = 8;
        float filledSegments = fillAmount * Segments;
        Span<Vector2> rim = [new(.5f, 1), new(1, 1), new(1, .5f), new(1, 0), new(.5f, 0), new(0, 0), new(0, .5f), new(0, 1), new(.5f, 1)];
        for (int i = 0; i < Segments && filledSegments > i; i++)
        {
            Vector2 start = rim[i];
            Vector2 end = rim[i + 1];
            bool isPartial = filledSegments < i + 1;
            if (isPartial) end = GetRimPoint(fillAmount);
            AddVertices(region.Texture, tint, VertexAt(new(.5f)), VertexAt(start), VertexAt(end), VertexAt(end));
        }

        (Vector3, Vector2) VertexAt(Vector2 fraction)
        {
            var position = Vector3.Transform(new(area.PointAt(fraction), 0), toWorld);
            float u = region.UpperLeft.X + (region.LowerRight.X - region.UpperLeft.X) * fraction.X;
            float v = region.LowerRight.Y + (region.UpperLeft.Y - region.LowerRight.Y) * fraction.Y;
            return (position, new(u, v));
        }

        // Returns the point on the edge of the area at which the fill ends, as fractions of its size.
        static Vector2 GetRimPoint(float fillAmount)
        {
            float angle = fillAmount * MathF.Tau;
            var direction = new Vector2(MathF.Sin(angle), MathF.Cos(angle));
            direction *= .5f / MathF.Max(MathF.Abs(direction.X), MathF.Abs(direction.Y));
            return direction + new Vector2(.5f);
        }
    }

    // Adds the visible part of an image. Texture coordinates start at the upper left corner.
    void AddCropped(UiAtlas.Region region, UiArea area, UiArea visibleArea, RgbaColour tint)
    {
        Vector2 min = Vector2.Max(area.Min, visibleArea.Min);
        Vector2 max = Vector2.Min(area.Max, visibleArea.Max);
        if (min.X >= max.X || min.Y >= max.Y) return;
        var perUnit = (region.LowerRight - region.UpperLeft) / area.Size;
        var upperLeft = region.UpperLeft + perUnit * new Vector2(min.X - area.Min.X, area.Max.Y - max.Y);
        AddQuad(region with { UpperLeft = upperLeft, LowerRight = upperLeft + perUnit * (max - min) }, new(min, max), tint);
    }

    void AddQuad(in UiAtlas.Region region, UiArea area, RgbaColour tint, bool isInWorld = false)
    {
        Vector3 lowerLeft = new(area.Min, 0);
        Vector3 lowerRight = new(area.Max.X, area.Min.Y, 0);
        Vector3 upperLeft = new(area.Min.X, area.Max.Y, 0);
        Vector3 upperRight = new(area.Max, 0);
        if (!isInWorld)
        {
            lowerLeft = Vector3.Transform(lowerLeft, toWorld);
            lowerRight = Vector3.Transform(lowerRight, toWorld);
            upperLeft = Vector3.Transform(upperLeft, toWorld);
            upperRight = Vector3.Transform(upperRight, toWorld);
        }
        AddVertices(region.Texture, tint, (lowerLeft, new(region.UpperLeft.X, region.LowerRight.Y)), (lowerRight, region.LowerRight),
            (upperLeft, region.UpperLeft), (upperRight, new(region.LowerRight.X, region.UpperLeft.Y)));
    }

    void AddVertices(uint texture, RgbaColour tint, (Vector3 Position, Vector2 TextureCoordinate) a,
        (Vector3 Position, Vector2 TextureCoordinate) b, (Vector3 Position, Vector2 TextureCoordinate) c,
        (Vector3 Position, Vector2 TextureCoordinate) d)
    {
        if (isWarmingUp) return;
        if (quadCount == MaxQuads || texture != currentTexture) Flush();
        currentTexture = texture;
        uint packedTint = (tint * TintFactor).Packed;
        int index = quadCount * 4;
        vertices[index] = new(a.Position, a.TextureCoordinate, packedTint);
        vertices[index + 1] = new(b.Position, b.TextureCoordinate, packedTint);
        vertices[index + 2] = new(c.Position, c.TextureCoordinate, packedTint);
        vertices[index + 3] = new(d.Position, d.TextureCoordinate, packedTint);
        quadCount++;
    }
}

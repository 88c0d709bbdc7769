using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Batches the quads of user interfaces, to draw them with as few draw calls as possible. A new draw call begins only when the mask or the
/// texture changes.
/// </summary>
sealed class UiBatch : IDisposable
{
    readonly GL gl;
    readonly ShaderProgram plainProgram;
    readonly ShaderProgram shapedProgram;
    readonly UiQuadBuffer quads;
    readonly UiShapeMasks shapeMasks;
    uint currentTexture;
    UiClip clip = UiClip.None;
    UiView view;

    public UiBatch(GL gl, ShaderCache shaders, Func<RenderTexture, uint> getRenderedTexture)
    {
        this.gl = gl;
        plainProgram = shaders.Get("ui.vert", "ui.frag");
        shapedProgram = shaders.Get("ui.vert", "ui.frag", defines: "#define SHAPED");
        quads = new(gl);
        Atlas = new(gl, getRenderedTexture);
        Atlas.Cleared += Flush;
        shapeMasks = new(gl, Atlas);
    }

    /// <summary>Texture atlas with the images and glyphs.</summary>
    public UiAtlas Atlas { get; }

    /// <summary>Size of a world unit on the screen, in pixels.</summary>
    public float PixelsPerUnit => view.PixelsPerUnit;

    /// <summary>Whether images and glyphs are only added to the atlas in advance, and not drawn.</summary>
    public bool IsWarmingUp { get; private set; }

    /// <summary>Tint of all following elements, which is multiplied with their own colours.</summary>
    public RgbaColour TintFactor { get; set; } = RgbaColour.White;

    /// <summary>Matrix from the local space of all following elements to world space.</summary>
    public Matrix4x4 ToWorld { get; set; }

    /// <summary>Whether the following elements are parallel to the edges of the screen, without mirroring or distortion.</summary>
    public bool IsUpright => view.ShowsUpright(ToWorld);

    /// <summary>Clipping rectangle for all following elements.</summary>
    public UiClip Clip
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
    public void Begin(in UiView newView)
    {
        Flush();
        view = newView;
    }

    /// <summary>
    /// Adds the sprites and glyphs of a component to the atlas in advance, so that its first frame does not stutter. Must be called between
    /// two frames.
    /// </summary>
    public void WarmUp(Component component, in UiView futureView)
    {
        view = futureView;
        IsWarmingUp = true;
        ToWorld = component.Transform.LocalToWorld;
        try
        {
            if (component is UiGraphic graphic) graphic.Draw(this);
            else if (component is UiMask { ShapeTexture: { } shape }) Atlas.GetFullSizeTexture(shape.Source);
        }
        finally { IsWarmingUp = false; }
    }

    /// <summary>
    /// Applies a mask to all following elements until <see cref="PopMask"/> is called. The mask is transformed by <see cref="ToWorld"/>.
    /// </summary>
    public void PushMask(UiMask mask, UiArea area)
    {
        Flush();
        shapeMasks.Push(mask, area, ToWorld);
    }

    /// <summary>Removes the most recently added mask.</summary>
    public void PopMask()
    {
        Flush();
        shapeMasks.Pop();
    }

    /// <summary>Adds a quad that shows a region of a texture.</summary>
    public void AddQuad(in UiRegion region, UiArea area, RgbaColour tint) => AddQuad(region, area, tint, ToWorld);

    /// <summary>Adds a quad that shows a region of a texture.</summary>
    /// <param name="toWorld">Matrix from the space of the area to world space.</param>
    public void AddQuad(in UiRegion region, UiArea area, RgbaColour tint, in Matrix4x4 toWorld)
    {
        uint packedTint = Pack(tint);
        Vector2 upperLeft = region.UpperLeft;
        Vector2 lowerRight = region.LowerRight;
        AddVertices(region.Texture,
            new(Vector3.Transform(new(area.Min, 0), toWorld), new(upperLeft.X, lowerRight.Y), packedTint),
            new(Vector3.Transform(new(area.Max.X, area.Min.Y, 0), toWorld), lowerRight, packedTint),
            new(Vector3.Transform(new(area.Min.X, area.Max.Y, 0), toWorld), upperLeft, packedTint),
            new(Vector3.Transform(new(area.Max, 0), toWorld), new(lowerRight.X, upperLeft.Y), packedTint));
    }

    /// <summary>Adds a quad with four arbitrary corners, in world space.</summary>
    public void AddVertices(uint texture, in UiVertex lowerLeft, in UiVertex lowerRight, in UiVertex upperLeft, in UiVertex upperRight)
    {
        if (IsWarmingUp) return;
        if (quads.IsFull || texture != currentTexture) Flush();
        currentTexture = texture;
        quads.Add(lowerLeft, lowerRight, upperLeft, upperRight);
    }

    /// <summary>
    /// Multiplies the tint of an element by <see cref="TintFactor"/>, and converts it to the format of <see cref="UiVertex"/>.
    /// </summary>
    public uint Pack(RgbaColour tint) => (tint * TintFactor).Packed;

    /// <summary>Draws all batched quads.</summary>
    public void Flush()
    {
        if (quads.IsEmpty) return;
        var program = shapeMasks.IsEmpty ? plainProgram : shapedProgram;
        program.Use();
        program.Set("viewProjection", view.ViewProjection);
        program.Set("image", 0);
        clip.SetUniforms(program, PixelsPerUnit);
        if (!shapeMasks.IsEmpty) shapeMasks.SetUniforms(program);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, currentTexture);
        quads.Draw();
    }

    public void Dispose()
    {
        Atlas.Dispose();
        quads.Dispose();
    }
}

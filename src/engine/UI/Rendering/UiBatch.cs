using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Batches UI quads into as few draw calls as possible. Only a change of the texture or the mask starts a new draw call.</summary>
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

    /// <summary>Texture atlas for images and glyphs.</summary>
    public UiAtlas Atlas { get; }

    /// <summary>Number of screen pixels per world unit.</summary>
    public float PixelsPerUnit => view.PixelsPerUnit;

    /// <summary>Whether images and glyphs are only preloaded into the atlas, without being drawn.</summary>
    public bool IsWarmingUp { get; private set; }

    /// <summary>Tint that is multiplied with the colours of all following elements.</summary>
    public RgbaColour TintFactor { get; set; } = RgbaColour.White;

    /// <summary>Local-to-world matrix for all following elements.</summary>
    public Matrix4x4 ToWorld { get; set; }

    /// <summary>Whether the following elements are axis-aligned on the screen, without mirroring or distortion.</summary>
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

    /// <summary>Begins drawing a user interface with the given projection.</summary>
    public void Begin(in UiView newView)
    {
        Flush();
        view = newView;
    }

    /// <summary>
    /// Preloads the images and glyphs of a component into the atlas, so that its first frame does not stutter. Must be called between
    /// frames.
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

    /// <summary>Removes the most recently pushed mask.</summary>
    public void PopMask()
    {
        Flush();
        shapeMasks.Pop();
    }

    /// <summary>Adds a textured quad.</summary>
    public void AddQuad(in UiRegion region, UiArea area, RgbaColour tint) => AddQuad(region, area, tint, ToWorld);

    /// <summary>Adds a textured quad with its own transformation, instead of <see cref="ToWorld"/>.</summary>
    /// <param name="toWorld">Local-to-world matrix of the area.</param>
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

    /// <summary>Adds a quad with arbitrary corners, in world space.</summary>
    public void AddVertices(uint texture, in UiVertex lowerLeft, in UiVertex lowerRight, in UiVertex upperLeft, in UiVertex upperRight)
    {
        if (IsWarmingUp) return;
        if (quads.IsFull || texture != currentTexture) Flush();
        currentTexture = texture;
        quads.Add(lowerLeft, lowerRight, upperLeft, upperRight);
    }

    /// <summary>Multiplies an element's tint by <see cref="TintFactor"/>, and packs it into the format of <see cref="UiVertex"/>.</summary>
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

using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Stack of active shape masks, which clip a user interface to a shape or, if inverted, cut the shape out of it.</summary>
sealed class UiShapeMasks(GL gl, UiAtlas atlas)
{
    /// <summary>Mask in the form of a rounded rectangle, with its opacity from a texture.</summary>
    /// <param name="FromWorld">Matrix from world space to the local space of the mask, whose origin is its centre.</param>
    /// <param name="HalfSize">Half the width and height.</param>
    /// <param name="Radius">Corner radius.</param>
    /// <param name="IsInverted">Whether the mask hides its inside instead of its outside.</param>
    /// <param name="Shape">Texture region that is stretched over the mask.</param>
    readonly record struct ShapeMask(Matrix4x4 FromWorld, Vector2 HalfSize, float Radius, bool IsInverted, UiRegion Shape);

    // Maximum number of nested masks, which is the length of the arrays in ui.frag.
    const int MaxCount = 4;
    const int FirstTextureUnit = 4;

    // Names of the uniforms for each mask.
    static readonly (string FromWorld, string Form, string Window, string Texture)[] uniforms =
        [.. Enumerable.Range(0, MaxCount).Select(i => ($"worldToMask[{i}]", $"maskForm[{i}]", $"maskWindow[{i}]", $"mask{i}"))];

    readonly List<ShapeMask> masks = [];

    /// <summary>Whether no masks are active.</summary>
    public bool IsEmpty => masks.Count == 0;

    /// <summary>Pushes a mask, which applies in addition to the current ones.</summary>
    public void Push(UiMask mask, UiArea area, in Matrix4x4 toWorld)
    {
        Matrix4x4.Invert(Matrix4x4.CreateTranslation(new(area.Centre, 0)) * toWorld, out var fromWorld);
        var halfSize = area.Size / 2;
        float radius = MathF.Min(mask.Radius, MathF.Min(halfSize.X, halfSize.Y));
        var shape = mask.ShapeTexture is { } texture ? atlas.GetFullSizeTexture(texture.Source).Part(texture.SourceArea) : atlas.White;
        masks.Add(new(fromWorld, halfSize, radius, mask.IsInverted, shape));
    }

    /// <summary>Removes the most recently pushed mask.</summary>
    public void Pop() => masks.RemoveAt(masks.Count - 1);

    /// <summary>Sets the mask uniforms of the shader ui.frag, and binds the mask textures.</summary>
    public void SetUniforms(ShaderProgram program)
    {
        int count = Math.Min(masks.Count, MaxCount);
        program.Set("maskCount", count);
        for (int i = 0; i < count; i++)
        {
            var mask = masks[i];
            program.Set(uniforms[i].FromWorld, mask.FromWorld);
            program.Set(uniforms[i].Form, new Vector4(mask.HalfSize, mask.Radius, mask.IsInverted ? 1 : 0));
            program.Set(uniforms[i].Window, GetWindow(mask.Shape));
            program.Set(uniforms[i].Texture, FirstTextureUnit + i);
            gl.ActiveTexture(TextureUnit.Texture0 + FirstTextureUnit + i);
            gl.BindTexture(TextureTarget.Texture2D, mask.Shape.Texture);
        }
    }

    // Returns the centre of an area in its texture, and the offset from there to the upper right corner.
    static Vector4 GetWindow(in UiRegion shape)
    {
        Vector2 centre = (shape.UpperLeft + shape.LowerRight) / 2;
        Vector2 toLowerRight = (shape.LowerRight - shape.UpperLeft) / 2;
        return new(centre, toLowerRight.X, -toLowerRight.Y);
    }
}

using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Stack of the masks that currently clip a user interface to a shape, or hide the inside of a shape if they are inverted.
/// </summary>
sealed class UiShapeMasks(GL gl, UiAtlas atlas)
{
    /// <summary>Shader parameters of a mask.</summary>
    /// <param name="FromWorld">Matrix from world space to the local space of the mask, whose origin is its centre.</param>
    /// <param name="Form">Half the width and height, the corner radius, and 1 if the mask is inverted.</param>
    /// <param name="Window">Area in the texture: its centre, and the offset from there to the upper right corner.</param>
    readonly record struct ShapeMask(Matrix4x4 FromWorld, Vector4 Form, Vector4 Window, uint Texture);

    // Maximum number of nested masks, which is the length of the arrays in ui.frag.
    const int MaxCount = 4;
    const int FirstTextureUnit = 4;

    // Names of the uniforms for each mask.
    static readonly (string FromWorld, string Form, string Window, string Texture)[] uniforms =
        [.. Enumerable.Range(0, MaxCount).Select(i => ($"worldToMask[{i}]", $"maskForm[{i}]", $"maskWindow[{i}]", $"mask{i}"))];

    readonly List<ShapeMask> masks = [];

    /// <summary>Whether no mask applies.</summary>
    public bool IsEmpty => masks.Count == 0;

    /// <summary>Adds a mask, which applies in addition to the current ones.</summary>
    public void Push(UiMask mask, UiArea area, in Matrix4x4 toWorld)
    {
        Matrix4x4.Invert(Matrix4x4.CreateTranslation(new(area.Centre, 0)) * toWorld, out var fromWorld);
        var halfSize = area.Size / 2;
        float radius = MathF.Min(mask.Radius, MathF.Min(halfSize.X, halfSize.Y));
        var region = mask.ShapeTexture is { } shape ? atlas.GetFullSizeTexture(shape.Source).Part(shape.SourceArea) : atlas.White;
        Vector2 centre = (region.UpperLeft + region.LowerRight) / 2;
        Vector2 offset = (region.LowerRight - region.UpperLeft) / 2;
        masks.Add(new(fromWorld, new(halfSize, radius, mask.IsInverted ? 1 : 0), new(centre.X, centre.Y, offset.X, -offset.Y),
            region.Texture));
    }

    /// <summary>Removes the most recently added mask.</summary>
    public void Pop() => masks.RemoveAt(masks.Count - 1);

    /// <summary>Sets the uniforms of ui.frag for all masks, and binds the mask textures.</summary>
    public void SetUniforms(ShaderProgram program)
    {
        int count = Math.Min(masks.Count, MaxCount);
        program.Set("maskCount", count);
        for (int i = 0; i < count; i++)
        {
            program.Set(uniforms[i].FromWorld, masks[i].FromWorld);
            program.Set(uniforms[i].Form, masks[i].Form);
            program.Set(uniforms[i].Window, masks[i].Window);
            program.Set(uniforms[i].Texture, FirstTextureUnit + i);
            gl.ActiveTexture(TextureUnit.Texture0 + FirstTextureUnit + i);
            gl.BindTexture(TextureTarget.Texture2D, masks[i].Texture);
        }
    }
}

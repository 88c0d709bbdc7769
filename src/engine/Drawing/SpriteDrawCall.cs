namespace Toybox;

/// <summary>
/// Draw call for a range of triangles with the same texture and material, or a placeholder for a transparent model or user interface that
/// is drawn between the sprites.
/// </summary>
/// <param name="First">Start of the range in <see cref="SpriteBatch.Indices"/>. It ends where the next draw call starts.</param>
/// <param name="Owner">Renderer whose own properties are passed to the material's shader, or null.</param>
/// <param name="IsNear">Whether the triangles are nearer than the camera's focus range, so that depth of field does not blur them.</param>
/// <param name="TransparentIndex">For a placeholder, the index of the transparent model or user interface in the camera's
/// <see cref="TransparentQueue"/>. Otherwise null.</param>
readonly record struct SpriteDrawCall(int First, Texture? Texture, ShaderMaterial? Material, Renderer? Owner, MaskMode MaskMode,
    bool IsNear, int? TransparentIndex = null);

namespace Toybox;

/// <summary>
/// Draw call for a range of triangles with the same texture and material. Can also be a placeholder for a transparent model or user
/// interface that is drawn between the sprites.
/// </summary>
/// <param name="First">Index in <see cref="SpriteBatch.Indices"/> at which the range begins. It ends where the next draw call
/// begins.</param>
/// <param name="Owner">Renderer whose own properties are passed to the material's shader, or null.</param>
/// <param name="IsNear">Whether the triangles are nearer than the focus range of the camera, so that depth of field does not blur
/// them.</param>
/// <param name="TransparentIndex">For a placeholder, the index of the transparent model or user interface that is drawn at this point.
/// Otherwise null.</param>
readonly record struct SpriteDrawCall(int First, Texture? Texture, ShaderMaterial? Material, Renderer? Owner, MaskMode MaskMode,
    bool IsNear, int? TransparentIndex = null);

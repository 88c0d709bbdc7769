namespace Toybox;

/// <summary>Level of detail, shader and depth with which an object is drawn.</summary>
/// <param name="Levels">Level of detail of the object's models, including any cross-fade to another level.</param>
/// <param name="Shader">Shader variant for the object's opaque models.</param>
/// <param name="Depth">Distance from the camera for depth sorting, in units.</param>
readonly record struct ObjectDetail(DetailBlend Levels, ShaderVariant Shader, float Depth);

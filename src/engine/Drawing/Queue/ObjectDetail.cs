namespace Toybox;

/// <summary>Level of detail and shader with which an object is drawn.</summary>
/// <param name="Levels">Level of detail of the object's models, including a cross-fade to another level.</param>
/// <param name="Shader">Shader variant for the object's opaque models.</param>
/// <param name="Depth">Distance from the camera in units, by which objects are sorted.</param>
readonly record struct ObjectDetail(DetailBlend Levels, ShaderVariant Shader, float Depth);

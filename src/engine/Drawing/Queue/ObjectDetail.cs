namespace Toybox;

/// <summary>How finely an object is drawn.</summary>
/// <param name="Levels">Level of detail of its models, including a cross-fade to the next one.</param>
/// <param name="Shader">Shader for its opaque models.</param>
/// <param name="Depth">Distance from the camera, by which objects are sorted.</param>
readonly record struct ObjectDetail(DetailBlend Levels, ShaderVariant Shader, float Depth);

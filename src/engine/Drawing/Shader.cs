namespace Toybox;

/// <summary>
/// Custom shader for flat renderers and overlays. All values of its material are available as uniforms of the same name, which the code has
/// to declare.
/// </summary>
/// <param name="code">
/// GLSL with a function <c>vec4 paint(vec2 uv, vec4 colour)</c>, which returns an sRGB colour with straight alpha. <c>uv</c> is the
/// position in the picture from the lower left, <c>colour</c> that of the renderer. The uniforms <c>time</c> (in seconds), <c>aspect</c>
/// and <c>_MainTex</c> are already declared.
/// </param>
public sealed class Shader(string name, string code) : IShared
{
    public string Name => name;

    public string Code => code;
}

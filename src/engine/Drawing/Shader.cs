namespace Toybox;

/// <summary>
/// Custom shader for flat renderers and overlays. The properties of its material are passed to uniforms with the same names, which the code
/// must declare.
/// </summary>
/// <param name="code">GLSL code with a function <c>vec4 paint(vec2 uv, vec4 colour)</c>, which returns an sRGB colour with straight alpha.
/// <c>uv</c> is the texture coordinate from the lower left corner, <c>colour</c> the colour of the renderer. The uniforms <c>time</c> (in
/// seconds), <c>aspect</c> and <c>_MainTex</c> are already declared.</param>
public sealed class Shader(string name, string code) : ISharedOnCopy
{
    public string Name => name;

    public string Code => code;
}

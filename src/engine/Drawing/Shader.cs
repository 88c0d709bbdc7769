namespace Toybox;

/// <summary>
/// A way of painting flat things and whole pictures, written as a shader function. A material with this shader hands it all its values by
/// name: declare them as uniforms in the text.
/// </summary>
/// <param name="code">
/// GLSL with a function <c>vec4 paint(vec2 spot, vec4 ink)</c>: the place in the picture from its lower left, and the thing's own colour;
/// <c>time</c>, <c>aspect</c> and <c>_MainTex</c> are there too. It answers sRGB with straight alpha.
/// </param>
public sealed class Shader(string name, string code) : IShared
{
    public string Name => name;

    public string Code => code;
}

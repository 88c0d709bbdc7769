namespace Toybox;

/// <summary>
/// Material: named properties that several renderers can share, and an optional shader. <see cref="Surface"/> lists the properties that
/// models, sprites and lines support.
/// </summary>
/// <param name="shader">Custom shader for flat renderers and overlays, or null for the standard one.</param>
public sealed class ShaderMaterial(Shader? shader = null) : ISharedOnCopy
{
    /// <summary>Global properties for all shaders. A material's own properties take precedence. Cleared when the world ends.</summary>
    public static MaterialProperties Global { get; } = new();

    public Shader? Shader => shader;

    public MaterialProperties Properties { get; } = new();

    /// <summary>The only renderer that uses this material, or null if the material can be shared.</summary>
    internal Renderer? Owner { get; init; }

    public ShaderMaterial Copy() => Copy(null);

    internal ShaderMaterial Copy(Renderer? owner)
    {
        var copy = new ShaderMaterial(Shader) { Owner = owner };
        copy.Properties.CopyFrom(Properties);
        return copy;
    }
}

namespace Toybox;

/// <summary>
/// Material with named properties and an optional custom shader. Several renderers can share it. <see cref="Surface"/> lists the properties
/// that models, sprites and lines support.
/// </summary>
/// <param name="shader">Custom shader for flat renderers and overlays, or null for the standard shader.</param>
public sealed class ShaderMaterial(Shader? shader = null) : ISharedOnCopy
{
    /// <summary>
    /// Global shader properties for all materials with a custom shader, which can override them. For other materials, only
    /// <see cref="Surface.SpecularDirection"/> and <see cref="Surface.SpecularLight"/> have an effect. Cleared when the world ends.
    /// </summary>
    public static MaterialProperties Global { get; } = new();

    public Shader? Shader => shader;

    public MaterialProperties Properties { get; } = new();

    /// <summary>Only renderer that uses this material, or null for a shared material.</summary>
    internal Renderer? Owner { get; init; }

    public ShaderMaterial Copy() => Copy(null);

    internal ShaderMaterial Copy(Renderer? owner)
    {
        var copy = new ShaderMaterial(Shader) { Owner = owner };
        copy.Properties.CopyFrom(Properties);
        return copy;
    }
}

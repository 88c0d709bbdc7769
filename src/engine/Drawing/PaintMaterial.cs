namespace Toybox;

/// <summary>
/// How things are painted: named values that many renderers share, and a look if the usual ones will not do. Toys, sprites and lines
/// understand the names in <see cref="Surface"/>.
/// </summary>
/// <param name="shader">Paints flat things its own way; none is the look of a toy or of a printed picture.</param>
public sealed class PaintMaterial(Shader? shader = null) : IShared
{
    /// <summary>Values that every shader gets, unless its material says otherwise. They end with the world.</summary>
    public static MaterialProperties Global { get; } = new();

    public Shader? Shader => shader;

    public MaterialProperties Properties { get; } = new();

    /// <summary>Set on a copy that belongs to one renderer alone.</summary>
    internal Renderer? Owner { get; init; }

    public PaintMaterial Copy() => Copy(null);

    internal PaintMaterial Copy(Renderer? owner)
    {
        var copy = new PaintMaterial(Shader) { Owner = owner };
        copy.Properties.CopyFrom(Properties);
        return copy;
    }
}

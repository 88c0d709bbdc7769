using Mobbi.CreativeBuilding.Models;

namespace Mobbi.CreativeBuilding;

/// <summary>
/// Invisible marker textures that identify interchangeable bricks. Bricks with the same <see cref="FreeBuildKiroBrick.blockTexture"/> can
/// swap places in the model.
/// </summary>
sealed class BlockTextures
{
    readonly Dictionary<BrickShape, Texture> texturesByShape = [];

    /// <summary>Marker texture shared by all <see cref="Fit.AnyOrder"/> bricks, regardless of their shape.</summary>
    Texture AnyOrderTexture => field ??= CreateTexture();

    /// <summary>Returns the marker texture for a brick, which is the same for all interchangeable bricks.</summary>
    public Texture GetFor(BrickPlan brick)
    {
        if (brick.Fit == Fit.AnyOrder) return AnyOrderTexture;
        if (texturesByShape.TryGetValue(brick.Shape, out var existing)) return existing;
        var texture = CreateTexture();
        texturesByShape[brick.Shape] = texture;
        return texture;
    }

    static Texture CreateTexture() => Texture.FromPixels(width: 1, height: 1, new byte[4]);
}

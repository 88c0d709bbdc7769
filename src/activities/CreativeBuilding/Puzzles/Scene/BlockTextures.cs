using Mobbi.CreativeBuilding.Models;

namespace Mobbi.CreativeBuilding;

/// <summary>
/// Invisible marker textures that identify interchangeable bricks (<see cref="FreeBuildKiroBrick.blockTexture"/>). Bricks with the same
/// texture can swap positions in the model.
/// </summary>
sealed class BlockTextures
{
    readonly Dictionary<BrickShape, Texture> texturesByShape = [];

    /// <summary>Shared texture of all bricks that can be placed in any order, regardless of their shape.</summary>
    Texture AnyOrderTexture => field ??= CreateTexture();

    /// <summary>Returns the marker texture for a brick. Interchangeable bricks get the same texture.</summary>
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

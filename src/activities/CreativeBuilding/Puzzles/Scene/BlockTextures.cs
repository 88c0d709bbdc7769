using Mobbi.CreativeBuilding.Models;

namespace Mobbi.CreativeBuilding;

/// <summary>
/// Invisible textures that mark bricks as interchangeable (<see cref="FreeBuildKiroBrick.blockTexture"/>): bricks with the same texture can
/// take each other's places in the model.
/// </summary>
sealed class BlockTextures
{
    readonly Dictionary<BrickShape, Texture> texturesByShape = [];

    /// <summary>Texture shared by all bricks that can be placed in any order, whatever their shape.</summary>
    Texture AnyOrderTexture => field ??= CreateTexture();

    /// <summary>Returns the texture that a brick shares with all bricks that can take its place.</summary>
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

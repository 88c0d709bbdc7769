using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Material of a mesh instance. Its 48 bytes are uploaded to the GPU as they are, and read by toy.vert.</summary>
/// <param name="Dirt">Linear colour of the dirt, with its amount from 0 to 1 in W. Decals store their area of the sprite sheet here
/// instead.</param>
/// <param name="Blend">Linear colour that is blended over the paint, with its amount from 0 to 1 in W.</param>
/// <param name="Gloss">Multiplier for the gloss of the mesh.</param>
/// <param name="Saturation">0 for grey, 1 for the original colours.</param>
/// <param name="DirtOffset">Offset of the dirt pattern, so that it differs between instances.</param>
/// <param name="Sheen">Multiplier for the soft glow around highlights.</param>
[StructLayout(LayoutKind.Sequential)]
readonly record struct InstanceMaterial(Vector4 Dirt, Vector4 Blend, float Gloss, float Saturation, float DirtOffset = 0, float Sheen = 1)
{
    public static readonly InstanceMaterial Default = new(Dirt: default, Blend: default, Gloss: 1, Saturation: 1);

    /// <summary>Whether the material visibly differs from <see cref="Default"/>.</summary>
    public bool HasVisibleEffect => Dirt.W > 0 || Blend.W > 0 || Saturation != 1 || DiffersFromOne(Gloss) || DiffersFromOne(Sheen);

    static bool DiffersFromOne(float factor)
    {
        const float MinVisibleDifference = .01f;
        return MathF.Abs(factor - 1) > MinVisibleDifference;
    }

    /// <summary>Returns a copy of the material for a decal on the same mesh.</summary>
    /// <param name="area">Area of the sprite sheet that the decal shows.</param>
    public InstanceMaterial WithDecalArea(TextureArea area) => this with { Dirt = new(area.Left, area.Top, area.Width, area.Height) };
}

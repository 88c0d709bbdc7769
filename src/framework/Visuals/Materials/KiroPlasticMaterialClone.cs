namespace Mobbi;

/// <summary>Snapshot of a <see cref="KiroPlasticMaterial"/>'s properties, except its textures, for restoring them later.</summary>
public record struct KiroPlasticMaterialClone
{
    public RgbaColour Color { get; set; }

    public Vector2 DecalTiling { get; set; }

    public Vector2 DecalOffset { get; set; }

    public RgbaColour SpecularColor { get; set; }

    public float Smoothness { get; set; }

    public float Width { get; set; }

    public RgbaColour SpecularColor2 { get; set; }

    public float Smoothness2 { get; set; }

    public float Width2 { get; set; }

    public Vector3 SpecLight2Direction { get; set; }

    public float BumpAmount { get; set; }

    public float BakeMultiplier { get; set; }

    public float ShadingDepth { get; set; }
}

namespace Toybox;

/// <summary>Combined properties of a renderer and its material. The renderer's own properties take precedence.</summary>
/// <param name="Own">Properties of the renderer, or null if it has none.</param>
/// <param name="Shared">Properties of the material, or null if it has none.</param>
readonly record struct LayeredProperties(MaterialProperties? Own, MaterialProperties? Shared)
{
    public float GetFloat(PropertyId id, float defaultValue) => Find(id)?.GetFloat(id) ?? defaultValue;

    public RgbaColour? GetColour(PropertyId id) => Find(id)?.GetColour(id);

    public Vector4? GetVector(PropertyId id) => Find(id)?.GetVector(id);

    public Texture? GetTexture(PropertyId id) => Find(id)?.GetTexture(id);

    // Returns the properties that contain the value, or null if neither does.
    MaterialProperties? Find(PropertyId id)
    {
        if (Own is not null && Own.Has(id)) return Own;
        return Shared is not null && Shared.Has(id) ? Shared : null;
    }
}

namespace Mobbi;

/// <summary>
/// Provides a shared material for all <see cref="KiroPlasticMaterial"/> components with the same textures. The material is released when
/// the last of them is gone.
/// </summary>
public static class PlasticMaterialManager
{
    static readonly Dictionary<PlasticTextures, MaterialData> materials = [];

    static PlasticMaterialManager() => World.Ended += materials.Clear;

    /// <summary>Number of shared plastic materials.</summary>
    internal static int Count => materials.Count;

    /// <summary>Returns the shared plastic material for a set of textures. Creates it if necessary.</summary>
    public static MaterialData GetSharedMaterialData(PlasticTextures textures)
    {
        if (materials.TryGetValue(textures, out var existing)) return existing;
        var data = CreateMaterialData(textures);
        materials[textures] = data;
        return data;
    }

    static MaterialData CreateMaterialData(PlasticTextures textures)
    {
        var data = new MaterialData();
        var properties = data.Material.Properties;
        properties.Set(Surface.Decal, textures.Decal);
        properties.Set(KiroPlasticMaterial.bumpMapId, textures.BumpMap);
        properties.Set(KiroPlasticMaterial.shadowMapId, textures.ShadowMap);
        return data;
    }

    /// <summary>Sets the material of a plastic component's renderer. Components with the same textures share one material.</summary>
    public static void AddMaterial(KiroPlasticMaterial material)
    {
        var data = GetSharedMaterialData(material.Textures);
        material.SetSharedMaterial(data.Material);
        data.Count++;
        material.ApplyProperties();
    }

    /// <summary>Decrements the reference count of a component's shared material, and discards the material when the count is 0.</summary>
    public static void RemoveMaterial(KiroPlasticMaterial material)
    {
        if (!materials.TryGetValue(material.Textures, out var data))
        {
            ColorLog.Warn($"Attempting to remove a material not added to cache ({material.Name})", ColorLog.Color.Orange);
            return;
        }
        data.Count--;
        if (data.Count == 0) materials.Remove(material.Textures);
    }

    public sealed class MaterialData
    {
        public ShaderMaterial Material { get; } = new();

        /// <summary>Number of components that use the shared material.</summary>
        public int Count { get; internal set; }
    }
}

namespace Mobbi;

/// <summary>
/// Cache of plastic materials: all <see cref="KiroPlasticMaterial"/> components with the same textures share one. A material is released
/// when its last component is gone.
/// </summary>
public static class PlasticMaterialManager
{
    static readonly Dictionary<PlasticTextures, MaterialData> materials = [];

    static PlasticMaterialManager() => World.Ended += materials.Clear;

    /// <summary>Number of shared materials in the cache.</summary>
    internal static int Count => materials.Count;

    /// <summary>Returns the shared material for a set of textures, or creates it if there is none yet.</summary>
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

    /// <summary>Assigns the shared material to a component's renderer, and increments its reference count.</summary>
    public static void AddMaterial(KiroPlasticMaterial material)
    {
        var data = GetSharedMaterialData(material.Textures);
        material.SetSharedMaterial(data.Material);
        data.Count++;
        material.ApplyProperties();
    }

    /// <summary>Decrements the reference count of a component's shared material, and releases the material at 0.</summary>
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

        /// <summary>Reference count: the number of components that use the material.</summary>
        public int Count { get; internal set; }
    }
}

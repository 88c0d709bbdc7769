using MaterialKey = (Toybox.Texture? Decal, Toybox.Texture? Bumps, Toybox.Texture? Shadows);

namespace Mobbi;

/// <summary>One material for all things of moulded plastic that show the same pictures. It goes with the last of them.</summary>
public static class PlasticMaterialManager
{
    static readonly Dictionary<MaterialKey, MaterialData> materials = [];

    static PlasticMaterialManager() => World.Ended += materials.Clear;

    public sealed class MaterialData
    {
        public PaintMaterial Material { get; } = new();

        /// <summary>How many things use it.</summary>
        public int Count { get; internal set; }
    }

    internal static int Count => materials.Count;

    public static MaterialData GetSharedMaterialData(MaterialKey pictures)
    {
        if (materials.TryGetValue(pictures, out var known)) return known;
        var data = new MaterialData();
        var properties = data.Material.Properties;
        properties.Set(Surface.Decal, pictures.Decal);
        properties.Set(KiroPlasticMaterial.bumpMapId, pictures.Bumps);
        properties.Set(KiroPlasticMaterial.shadowMapId, pictures.Shadows);
        return materials[pictures] = data;
    }

    public static void AddMaterial(KiroPlasticMaterial plastic)
    {
        var values = plastic.Clone();
        var data = GetSharedMaterialData(plastic.Textures);
        plastic.SetSharedMaterial(data.Material);
        data.Count++;
        plastic.SetFromClone(values);
    }

    public static void RemoveMaterial(KiroPlasticMaterial plastic)
    {
        if (!materials.TryGetValue(plastic.Textures, out var data))
            ColorLog.Warn($"Attempting to remove a material not added to cache ({plastic.Name})", ColorLog.Color.Orange);
        else if (--data.Count == 0) materials.Remove(plastic.Textures);
    }
}

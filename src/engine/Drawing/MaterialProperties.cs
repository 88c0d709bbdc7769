namespace Toybox;

/// <summary>
/// Named shader properties of a material or renderer: numbers, colours, vectors, matrices and textures. Unset properties are 0 or null.
/// </summary>
public sealed class MaterialProperties
{
    readonly record struct Entry(int Id, Vector4 Value, object? TextureOrMatrix);

    List<Entry> entries = [];

    /// <summary>Version number, incremented whenever a property changes.</summary>
    internal int Version { get; private set; }

    public bool IsEmpty => entries.Count == 0;

    public bool Has(PropertyId id) => Find(id) >= 0;

    public float GetFloat(PropertyId id) => GetVector(id).X;

    public RgbaColour GetColour(PropertyId id) => GetVector(id);

    public Vector4 GetVector(PropertyId id)
    {
        int index = Find(id);
        return index < 0 ? default : entries[index].Value;
    }

    public Texture? GetTexture(PropertyId id) => GetTextureOrMatrix(id) as Texture;

    public Matrix4x4 GetMatrix(PropertyId id) => GetTextureOrMatrix(id) is Matrix4x4 matrix ? matrix : default;

    public void Set(PropertyId id, float value) => Store(id, new(value, 0, 0, 0), textureOrMatrix: null);

    public void Set(PropertyId id, RgbaColour value) => Store(id, value, textureOrMatrix: null);

    public void Set(PropertyId id, Vector2 value) => Store(id, new(value, 0, 0), textureOrMatrix: null);

    public void Set(PropertyId id, Vector3 value) => Store(id, new(value, 0), textureOrMatrix: null);

    public void Set(PropertyId id, Vector4 value) => Store(id, value, textureOrMatrix: null);

    public void Set(PropertyId id, Texture? value) => Store(id, default, value);

    public void Set(PropertyId id, Matrix4x4 value) => Store(id, default, value);

    public void Clear()
    {
        if (IsEmpty) return;
        entries.Clear();
        Version++;
    }

    public void CopyFrom(MaterialProperties other)
    {
        entries = [.. other.entries];
        Version++;
    }

    /// <summary>Calls a method for each property, with its name, its vector, and its texture or matrix.</summary>
    /// <param name="context">Passed to the method, so that it can be static and allocates no closure.</param>
    internal void ForEach<T>(T context, Action<T, string, Vector4, object?> visit)
    {
        for (int i = 0; i < entries.Count; i++)
            visit(context, new PropertyId(entries[i].Id).ToString(), entries[i].Value, entries[i].TextureOrMatrix);
    }

    object? GetTextureOrMatrix(PropertyId id)
    {
        int index = Find(id);
        return index < 0 ? null : entries[index].TextureOrMatrix;
    }

    void Store(PropertyId id, Vector4 value, object? textureOrMatrix)
    {
        var entry = new Entry(id.Number, value, textureOrMatrix);
        int index = Find(id);
        if (index < 0) entries.Add(entry);
        else if (entries[index].Value == value && Equals(entries[index].TextureOrMatrix, textureOrMatrix)) return;
        else entries[index] = entry;
        Version++;
    }

    int Find(PropertyId id)
    {
        for (int i = 0; i < entries.Count; i++)
            if (entries[i].Id == id.Number) return i;
        return -1;
    }
}

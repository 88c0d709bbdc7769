namespace Toybox;

/// <summary>Named numbers, colours, vectors and pictures that say how a thing is painted. What was never set reads as zero.</summary>
public sealed class MaterialProperties
{
    readonly record struct Entry(int Id, Vector4 Value, object? Reference);

    Entry[] entries = [];
    int count;

    /// <summary>Grows with every change.</summary>
    internal int Version { get; private set; }

    public bool IsEmpty => count == 0;

    public bool Has(PropertyId id) => Find(id) >= 0;

    public float Number(PropertyId id) => Vector(id).X;

    public Tint Tint(PropertyId id) => Vector(id);

    public Vector4 Vector(PropertyId id) => Find(id) is >= 0 and var at ? entries[at].Value : default;

    public Texture? Texture(PropertyId id) => Find(id) is >= 0 and var at ? entries[at].Reference as Texture : null;

    public Matrix4x4 Matrix(PropertyId id) => Find(id) is >= 0 and var at && entries[at].Reference is Matrix4x4 matrix ? matrix : default;

    public void Set(PropertyId id, float value) => Store(id, new(value, 0, 0, 0), null);

    public void Set(PropertyId id, Tint value) => Store(id, value, null);

    public void Set(PropertyId id, Vector2 value) => Store(id, new(value, 0, 0), null);

    public void Set(PropertyId id, Vector3 value) => Store(id, new(value, 0), null);

    public void Set(PropertyId id, Vector4 value) => Store(id, value, null);

    public void Set(PropertyId id, Texture? value) => Store(id, default, value);

    public void Set(PropertyId id, Matrix4x4 value) => Store(id, default, value);

    public void Clear()
    {
        if (count == 0) return;
        Array.Clear(entries, 0, count);
        count = 0;
        Version++;
    }

    public void CopyFrom(MaterialProperties other)
    {
        entries = [.. other.entries];
        count = other.count;
        Version++;
    }

    /// <summary>Hands each value to a program that wants it by name.</summary>
    internal void ForEach<T>(T visitor, Action<T, string, Vector4, object?> visit)
    {
        for (int i = 0; i < count; i++) visit(visitor, new PropertyId(entries[i].Id).ToString(), entries[i].Value, entries[i].Reference);
    }

    void Store(PropertyId id, Vector4 value, object? thing)
    {
        int at = Find(id);
        if (at < 0)
        {
            if (count == entries.Length) Array.Resize(ref entries, Math.Max(4, count * 2));
            at = count++;
        }
        else if (entries[at].Value == value && Equals(entries[at].Reference, thing)) return;
        entries[at] = new(id.Number, value, thing);
        Version++;
    }

    int Find(PropertyId id)
    {
        for (int i = 0; i < count; i++)
            if (entries[i].Id == id.Number) return i;
        return -1;
    }
}

namespace Toybox;

/// <summary>Computes stable hash codes for names: the same on every run and every machine.</summary>
public static class NameHash
{
    public static int Compute(string name)
    {
        uint hash = 2166136261;
        foreach (char letter in name) hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }
}

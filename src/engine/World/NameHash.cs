namespace Toybox;

/// <summary>Computes hash codes for names that are stable across runs and machines.</summary>
public static class NameHash
{
    public static int Compute(string name)
    {
        uint hash = 2166136261;
        foreach (char letter in name) hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }
}

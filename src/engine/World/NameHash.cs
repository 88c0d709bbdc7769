namespace Toybox;

/// <summary>Calculates hash codes of names that are the same in every run and on every machine.</summary>
public static class NameHash
{
    public static int Compute(string name)
    {
        uint hash = 2166136261;
        foreach (char letter in name) hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }
}

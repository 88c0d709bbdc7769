namespace Toybox;

/// <summary>Computes a hash code of a name that is the same in every run and on every machine.</summary>
public static class NameHash
{
    public static int Of(string name)
    {
        uint hash = 2166136261;
        foreach (char letter in name) hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }
}

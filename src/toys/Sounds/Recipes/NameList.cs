using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>The names that the app asks for, with what each is: command, effect, voice, place or music.</summary>
public static class NameList
{
    public static IEnumerable<(string Name, string Kind)> All
    {
        get
        {
            using var reader = new StreamReader(typeof(NameList).Assembly.GetManifestResourceStream("names.tsv")!);
            reader.ReadLine();
            while (reader.ReadLine()?.Split('\t') is [var name, var kind]) yield return (name, kind);
        }
    }
}

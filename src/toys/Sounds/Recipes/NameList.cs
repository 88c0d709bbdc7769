using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>The names that the app asks for, with what each is and who serves it.</summary>
public static class NameList
{
    public static IEnumerable<(string Name, string Kind, string Recipe)> All
    {
        get
        {
            using var reader = new StreamReader(typeof(NameList).Assembly.GetManifestResourceStream("names.tsv")!);
            reader.ReadLine();
            while (reader.ReadLine()?.Split('\t') is [var name, var kind, var recipe]) yield return (name, kind, recipe);
        }
    }
}

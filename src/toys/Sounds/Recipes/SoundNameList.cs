using System.Globalization;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Names of all sounds in the app, with their kind (command, effect, voice, ambience or music) and their expected length in seconds.
/// </summary>
public static class SoundNameList
{
    public static IEnumerable<(string Name, string Kind, float? Seconds)> All
    {
        get
        {
            using var reader = new StreamReader(typeof(SoundNameList).Assembly.GetManifestResourceStream("names.tsv")!);
            reader.ReadLine();
            while (reader.ReadLine()?.Split('\t') is [var name, var kind, var seconds])
                yield return (name, kind, float.TryParse(seconds, CultureInfo.InvariantCulture, out float length) ? length : null);
        }
    }
}

using System.Globalization;
using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Writes sounds to files, for listening and measuring.</summary>
public static class SoundFiles
{
    /// <summary>
    /// Writes the named sounds, or all that are known, as WAV files into a folder, with a table of what an ear would say. Music is written
    /// in stereo, one round of it.
    /// </summary>
    /// <returns>How many were written.</returns>
    public static int Write(string folder, params IReadOnlyCollection<string> names)
    {
        Directory.CreateDirectory(folder);
        if (names.Count == 0) names = [.. DistinctNames];
        var rows = new string[names.Count];
        Parallel.ForEach(names, (name, _, index) => rows[index] = Write(Path.Combine(folder, name.Replace('/', '-') + ".wav"), name));
        File.WriteAllLines(Path.Combine(folder, "sounds.tsv"), ["name\trecipe\tseconds\tpeak\tlufs\tcentre\tharsh\tseam", .. rows]);
        return names.Count;
    }

    /// <summary>All names that make a sound of their own; of those that play a tune, one for each.</summary>
    static IEnumerable<string> DistinctNames =>
        SoundNameList.All.Where(entry => entry.Kind != "command" && !SoundLibrary.IsTune(new(entry.Name)))
        .Select(entry => entry.Name).Concat(TuneCatalogue.Tunes.Select(tune => $"mus_{tune}_loop"));

    static string Write(string path, string text)
    {
        var name = new SoundName(text);
        bool isTune = SoundLibrary.IsTune(name);
        var sound = isTune ? null : RecipeBook.Synthesise(text);
        if (sound is null)
        {
            float[] round = TuneCatalogue.Open(name).Render();
            WaveFile.Write(path, round, channels: 2);
            sound = new([.. round.Where((_, i) => i % 2 == 0)]) { Loops = true };
        }
        else WaveFile.Write(path, sound.Samples);
        var heard = AudioMetrics.Of(sound);
        string recipe = isTune ? TuneCatalogue.FindTune(name) : RecipeBook.Find(name).Title;
        return string.Create(CultureInfo.InvariantCulture, $"{text}\t{recipe}\t{heard.Seconds:0.00}\t{heard.Peak:0.0}\t{heard.Lufs:0.0}\t"
            + $"{heard.SpectralCentroid:0}\t{heard.Harshness:0.0}\t{heard.MaxEdgeJump:0.000}");
    }
}

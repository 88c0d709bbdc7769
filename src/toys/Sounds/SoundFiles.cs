using System.Globalization;
using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Writes sounds to WAV files, so that they can be listened to and measured.</summary>
public static class SoundFiles
{
    /// <summary>
    /// Writes WAV files of the given sounds, or of all known sounds, to a folder, together with a table of measurements. Music is written
    /// in stereo.
    /// </summary>
    /// <returns>Number of sounds.</returns>
    public static int Write(string folder, params IReadOnlyCollection<string> names)
    {
        Directory.CreateDirectory(folder);
        if (names.Count == 0) names = [.. DistinctNames];
        var rows = new string[names.Count];
        Parallel.ForEach(names, (name, _, index) => rows[index] = Write(Path.Combine(folder, name.Replace('/', '-') + ".wav"), name));
        File.WriteAllLines(Path.Combine(folder, "sounds.tsv"), ["name\trecipe\tseconds\tpeak\tlufs\tcentre\tharsh\tseam", .. rows]);
        return names.Count;
    }

    /// <summary>Names of all distinct sounds. If several names play the same tune, only one of them is included.</summary>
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
            float[] samples = TuneCatalogue.Open(name).Render();
            WaveFile.Write(path, samples, channels: 2);
            sound = new([.. samples.Where((_, i) => i % 2 == 0)]) { Loops = true };
        }
        else WaveFile.Write(path, sound.Samples);
        var metrics = AudioMetrics.Measure(sound);
        string recipe = isTune ? TuneCatalogue.FindTune(name) : RecipeBook.Find(name).Title;
        return string.Create(CultureInfo.InvariantCulture, $"{text}\t{recipe}\t{metrics.Seconds:0.00}\t{metrics.Peak:0.0}\t"
            + $"{metrics.Lufs:0.0}\t{metrics.SpectralCentroid:0}\t{metrics.Harshness:0.0}\t{metrics.MaxEdgeJump:0.000}");
    }
}

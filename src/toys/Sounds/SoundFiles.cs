using System.Globalization;
using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Exports sounds as WAV files, for listening tests and measurements.</summary>
public static class SoundFiles
{
    // Column headers of the table of measurements, in the order of CreateRow.
    const string Header = "name\trecipe\tseconds\tpeak\tlufs\tcentre\tharsh\tseam";

    /// <summary>
    /// Writes the given sounds, or all known sounds, to a folder as WAV files, together with a table of measurements. Music is in stereo.
    /// </summary>
    /// <returns>Number of sounds that were written.</returns>
    public static int Write(string folder, params IReadOnlyCollection<string> names)
    {
        Directory.CreateDirectory(folder);
        if (names.Count == 0) names = [.. RecordableNames];
        var rows = names.AsParallel().AsOrdered().Select(name => WriteSound(folder, new(name)));
        File.WriteAllLines(Path.Combine(folder, "sounds.tsv"), [Header, .. rows]);
        return names.Count;
    }

    /// <summary>Names of all distinct sounds, with only one name for each tune.</summary>
    static IEnumerable<string> RecordableNames
    {
        get
        {
            var sounds = SoundNameList.All.Where(entry => entry.Kind != "command" && !TuneCatalogue.IsTune(new(entry.Name)));
            var tunes = TuneCatalogue.Tunes.Select(tune => $"mus_{tune}_loop");
            return sounds.Select(entry => entry.Name).Concat(tunes);
        }
    }

    // Writes a sound to a WAV file. Returns a table row with its measurements, such as its loudness.
    static string WriteSound(string folder, SoundName name)
    {
        string path = Path.Combine(folder, name.Text.Replace('/', '-') + ".wav");
        return TuneCatalogue.IsTune(name) ? WriteTune(path, name) : WriteEffect(path, name);
    }

    static string WriteTune(string path, SoundName name)
    {
        float[] stereo = TuneCatalogue.Open(name).Render();
        WaveFile.Write(path, stereo, channels: 2);
        var leftChannel = new Audio([.. stereo.Where((_, i) => i % 2 == 0)]) { Loops = true };
        return CreateRow(name, TuneCatalogue.FindTune(name), leftChannel);
    }

    static string WriteEffect(string path, SoundName name)
    {
        var sound = SoundSynthesis.Generate(name.Text);
        WaveFile.Write(path, sound.Samples);
        return CreateRow(name, RecipeBook.Find(name).Title, sound);
    }

    static string CreateRow(SoundName name, string recipe, Audio sound)
    {
        var metrics = AudioMetrics.Measure(sound);
        return string.Create(CultureInfo.InvariantCulture, $"{name.Text}\t{recipe}\t{metrics.Seconds:0.00}\t{metrics.PeakDecibels:0.0}\t"
            + $"{metrics.Lufs:0.0}\t{metrics.CentroidHertz:0}\t{metrics.Harshness:0.0}\t{metrics.MaxEdgeJump:0.000}");
    }
}

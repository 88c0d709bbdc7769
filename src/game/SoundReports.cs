using Toybox.Toys.Sounds;

namespace Toybox.Game;

/// <summary>Command-line reports that export the sounds of all play sets to files, or list sounds that are too similar.</summary>
static class SoundReports
{
    public static int ListSimilar()
    {
        RegisterActivitySounds();
        Console.WriteLine("Names that sound alike, whatever their pitch, loudness and length.");
        Console.WriteLine($"From {SimilarSounds.SimilarityThreshold} on they must mean the same.");
        foreach (var pair in SimilarSounds.Find(threshold: .9)) Console.WriteLine(pair);
        return 0;
    }

    public static int WriteFiles(string folder, IReadOnlyList<string> names)
    {
        RegisterActivitySounds();
        SoundFiles.Write(folder, names);
        return 0;
    }

    // Play sets register their sounds when their scenes are created, so create all scenes.
    static void RegisterActivitySounds() => Scenes.ResolveAllLazy();
}

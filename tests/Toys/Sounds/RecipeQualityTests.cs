using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

public sealed class RecipeQualityTests
{
    [Fact]
    public void Recipes_have_the_right_loudness_and_length_and_no_harsh_sounds_or_clicks()
    {
        var entries = SoundNameList.All
            .Where(static entry => entry.Kind is "effect" or "voice" or "place" && !TuneCatalogue.IsTune(new(entry.Name)));
        var oneNamePerRecipe = entries.GroupBy(static entry => RecipeBook.Find(new(entry.Name)).Title)
            .Where(static recipe => recipe.Key != "MusicRecipes.Silence").Select(static recipe => recipe.First().Name);
        Assert.Empty(oneNamePerRecipe.AsParallel().Select(FindFault).Where(static fault => fault is not null));

        static string? FindFault(string text)
        {
            const double MaxPeakDecibels = -3, MaxEdgeJump = .02, MaxHarshness = -15, LoudnessTolerance = 4, MaxSeconds = 3.5;
            var name = new SoundName(text);
            var metrics = AudioMetrics.Measure(SoundSynthesis.Generate(text));
            bool isClean =
                metrics.PeakDecibels <= MaxPeakDecibels && metrics.MaxEdgeJump <= MaxEdgeJump && metrics.Harshness <= MaxHarshness;
            bool hasRightLoudness = Math.Abs(metrics.Lufs - RecipeBook.Find(name).Loudness) <= LoudnessTolerance;
            bool hasRightLength = metrics.Seconds <= MaxSeconds || name.IsLoop;
            return isClean && hasRightLoudness && hasRightLength ? null : $"{text}: {metrics}";
        }
    }

    /// <summary>If this fails, a recipe has changed. Update the lengths in the list with the table that SoundFiles writes.</summary>
    [Fact]
    public void Listed_lengths_of_sounds_are_correct()
    {
        const int SampleInterval = 17;
        var entries = SoundNameList.All.Where(static (_, i) => i % SampleInterval == 0)
            .Where(static entry => entry.Seconds is not null && !TuneCatalogue.IsTune(new(entry.Name)));
        var wrong = entries.AsParallel()
            .Where(static entry => Math.Abs(SoundSynthesis.Generate(entry.Name).Seconds - entry.Seconds!.Value) > .02);
        Assert.Empty(wrong.Select(static entry => entry.Name));
    }
}

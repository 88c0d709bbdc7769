using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

public sealed class SoundRecipeTests
{
    [Theory]
    [InlineData("sfx_default_star_ping", "RewardSounds.Star")]
    [InlineData("truck_engine_start", "EngineSounds.Start")]
    [InlineData("sfx_avet_frisbee_throw", "SlideSounds.Swish")]
    [InlineData("sfx_pets_bathroom_sink_tap_on", "StreamSounds.Tap")]
    [InlineData("sfx_pets_bee_on_tap", "InsectSounds.Bee")]
    [InlineData("Mobbi_Tap", "TapSounds.Tap")]
    [InlineData("BrickUnClick", "BrickSounds.Unclick")]
    [InlineData("sfx_farm_puppy_bark", "DogSounds.Dog")]
    [InlineData("vo_somebody_new_giggles", "LaughterSounds.Laugh")]
    [InlineData("seal_bark", "PolarAnimalSounds.Seal")]
    [InlineData("bat_squeak", "RodentSounds.Mouse")]
    [InlineData("sfx_rcrs_traffic_cone_hit", "SqueakSounds.Cone")]
    [InlineData("checkup_handwash_towel_rub", "MedicalSounds.Care")]
    public void Recipe_is_chosen_by_the_words_of_a_name(string name, string recipe) =>
        Assert.Equal(recipe, RecipeBook.Find(new(name)).Title);

    static bool IsEffectOrVoice((string Name, string Kind, float? Seconds) entry) => entry.Kind is "effect" or "voice";

    [Fact]
    public void All_listed_names_have_a_specific_recipe()
    {
        const string FallbackWords = "*";
        string[] unspecific = ["Generic", "oneshot_sound", "pitched_audio", "random_clips", "seq_sounds", "VO_Animal"];
        var missing = SoundNameList.All
            .Where(static entry => IsEffectOrVoice(entry) && RecipeBook.Find(new(entry.Name)).Words == FallbackWords)
            .Select(static entry => entry.Name).Where(name => !unspecific.Any(name.Contains));
        Assert.Empty(missing);
    }

    [Fact]
    public void Recipes_have_the_right_loudness_and_length_and_no_harsh_sounds_or_clicks()
    {
        var entries = SoundNameList.All
            .Where(static entry => (IsEffectOrVoice(entry) || entry.Kind == "place") && !TuneCatalogue.IsTune(new(entry.Name)));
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

    [Fact]
    public void Sounds_with_opposite_meanings_are_distinguishable()
    {
        const double MaxSimilarity = .9;
        (string Word, string Opposite)[] opposites =
        [
            ("_untreated", "_treated"), ("_negative", "_positive"), ("_unhappy", "_happy"), ("_crying", "_happy"),
            ("_incorrect", "_correct"), ("_close", "_open"), ("Disappear", "Appear"),
        ];
        var names = SoundNameList.All.Select(static entry => entry.Name).ToHashSet();
        var pairs = from opposite in opposites
                    from name in names
                    where name.Contains(opposite.Word)
                    let oppositeName = name.Replace(opposite.Word, opposite.Opposite)
                    where names.Contains(oppositeName)
                    select (Name: name, OppositeName: oppositeName);
        Assert.Empty(pairs.AsParallel().Where(static pair =>
        {
            var fingerprint = new AudioFingerprint(SoundSynthesis.Generate(pair.Name));
            return fingerprint.GetSimilarity(new(SoundSynthesis.Generate(pair.OppositeName))) > MaxSimilarity;
        }));
    }

    [Fact]
    public void Takes_are_different_and_reproducible()
    {
        string[] names = ["tap", "brick_click", "pop", "brick_drop", "swish", "star", "progress", "uh_oh", "laugh", "footsteps", "munch",
            "splash", "jump", "door_open", "dog", "cow", "penguin"];
        foreach (string name in names)
        {
            var takes = Enumerable.Range(0, 3).Select(take => SoundSynthesis.Generate(name, take).Samples).ToArray();
            Assert.Equal(takes[0], SoundSynthesis.Generate(name).Samples);
            Assert.False(takes[0].SequenceEqual(takes[1]), name);
            Assert.False(takes[1].SequenceEqual(takes[2]), name);
        }
    }

    [Fact]
    public void Character_has_the_same_voice_in_all_sounds()
    {
        Assert.Equal(3, FindVoices("vo_character_kid_laugh", "vo_character_kid_wave", "vo_character_dad_wave", "adultVO_Laugh").Count());
        Assert.Equal(2, FindVoices("Char01_Hi", "Char01_YooHoo", "Char02_Hi", "Char02_YooHoo").Count());
        Assert.Equal(2, FindVoices("vo_character_mum_yawn", "vo_character_mum_sigh", "vo_character_toddler_laugh").Count());

        static IEnumerable<(double, double, double)> FindVoices(params string[] names) => names
            .SelectMany(name => Enumerable.Range(0, 3).Select(take => Sounds.CharacterVoice.ForName(new(name, take))))
            .Select(voice => (voice.Pitch, voice.Age, voice.FormantScale)).Distinct();
    }

    [Fact]
    public void Sound_files_are_written_with_a_table()
    {
        string folder = Path.Combine(Path.GetTempPath(), $"sounds-{Environment.ProcessId}");
        try
        {
            Assert.Equal(2, SoundFiles.Write(folder, "tap", "cow"));
            Assert.Equal(["cow.wav", "sounds.tsv", "tap.wav"], Directory.GetFiles(folder).Select(Path.GetFileName).Order());
            Assert.StartsWith("cow\tFarmAnimalSounds.Cow\t", File.ReadAllLines(Path.Combine(folder, "sounds.tsv"))[2]);
        }
        finally { Directory.Delete(folder, recursive: true); }
    }
}

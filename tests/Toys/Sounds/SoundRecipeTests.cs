using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

public sealed class SoundRecipeTests
{
    [Theory]
    [InlineData("sfx_default_star_ping", "RewardSounds.Star")]
    [InlineData("truck_engine_start", "Engines.Start")]
    [InlineData("sfx_avet_frisbee_throw", "Springs.Swish")]
    [InlineData("sfx_pets_bathroom_sink_tap_on", "Water.Tap")]
    [InlineData("sfx_pets_bee_on_tap", "Animals.Bee")]
    [InlineData("Mobbi_Tap", "Springs.Tap")]
    [InlineData("BrickUnClick", "Bricks.Unclick")]
    [InlineData("sfx_farm_puppy_bark", "Animals.Dog")]
    [InlineData("vo_somebody_new_giggles", "People.Laugh")]
    [InlineData("seal_bark", "SeaAnimals.Seal")]
    [InlineData("bat_squeak", "Animals.Mouse")]
    [InlineData("sfx_rcrs_traffic_cone_hit", "ImpactSounds.Cone")]
    [InlineData("checkup_handwash_towel_rub", "Machines.Care")]
    public void A_name_sounds_by_its_words(string name, string recipe) => Assert.Equal(recipe, RecipeBook.Find(new(name)).Title);

    [Fact]
    public void No_known_name_is_left_to_chance()
    {
        string[] vague = ["Generic", "oneshot_sound", "pitched_audio", "random_clips", "seq_sounds", "VO_Animal"];
        var lost = SoundNameList.All.Where(entry => entry.Kind is "effect" or "voice" && RecipeBook.Find(new(entry.Name)).Words == "*")
            .Select(entry => entry.Name).Where(name => !vague.Any(name.Contains));
        Assert.Empty(lost);
    }

    [Fact]
    public void One_sound_of_each_recipe_is_clean_even_and_kind_to_small_ears()
    {
        var faults = SoundNameList.All.Where(entry => entry.Kind is "effect" or "voice" or "place" && !SoundLibrary.IsTune(new(entry.Name)))
            .GroupBy(entry => RecipeBook.Find(new(entry.Name)).Title).Where(recipe => recipe.Key != "RecipeBook.Nothing")
            .Select(recipe => recipe.First().Name).AsParallel().Select(Judge).Where(fault => fault is not null);
        Assert.Empty(faults);

        static string? Judge(string text)
        {
            var name = new SoundName(text);
            var heard = AudioMetrics.Measure(RecipeBook.Synthesise(text));
            double wanted = RecipeBook.Find(name).Loudness;
            return heard.Peak > -3 || heard.MaxEdgeJump > .02 || heard.Harshness > -15 || Math.Abs(heard.Lufs - wanted) > 4
                || heard.Seconds > 3.5 && !name.IsLoop
                ? $"{text}: {heard}" : null;
        }
    }

    /// <summary>
    /// If this fails, a sound recipe has changed. Update the lengths in the sound list with the table that SoundFiles writes.
    /// </summary>
    [Fact]
    public void The_list_knows_how_long_sounds_last()
    {
        var wrong = SoundNameList.All.Where((entry, i) => i % 17 == 0 && entry.Seconds is not null && !SoundLibrary.IsTune(new(entry.Name)))
            .AsParallel()
            .Where(entry => Math.Abs(RecipeBook.Synthesise(entry.Name).Seconds - entry.Seconds!.Value) > .02).Select(entry => entry.Name);
        Assert.Empty(wrong);
    }

    /// <summary>Players must be able to distinguish opposite sounds, such as those of a sick and a healthy pet, without looking.</summary>
    [Fact]
    public void Opposites_do_not_sound_alike()
    {
        (string, string)[] opposites = [("_untreated", "_treated"), ("_negative", "_positive"), ("_unhappy", "_happy"),
            ("_crying", "_happy"), ("_incorrect", "_correct"), ("_close", "_open"), ("Disappear", "Appear")];
        var names = SoundNameList.All.Select(entry => entry.Name).ToHashSet();
        var alike = opposites.SelectMany(pair => names.Where(name => name.Contains(pair.Item1))
            .Select(name => (One: name, Other: name.Replace(pair.Item1, pair.Item2)))).Where(pair => names.Contains(pair.Other))
            .AsParallel().Where(pair =>
                new AudioFingerprint(RecipeBook.Synthesise(pair.One)).Similarity(new(RecipeBook.Synthesise(pair.Other))) > .9);
        Assert.Empty(alike);
    }

    [Fact]
    public void Takes_differ_and_are_the_same_each_time()
    {
        string[] names = ["tap", "brick_click", "pop", "brick_drop", "swish", "star", "progress", "uh_oh", "laugh", "footsteps", "munch",
            "splash", "jump", "door_open", "dog", "cow", "penguin"];
        foreach (string name in names)
        {
            var takes = Enumerable.Range(0, 3).Select(take => RecipeBook.Synthesise(name, take).Samples).ToArray();
            Assert.Equal(takes[0], RecipeBook.Synthesise(name).Samples);
            Assert.False(takes[0].SequenceEqual(takes[1]) || takes[1].SequenceEqual(takes[2]), name);
        }
    }

    [Fact]
    public void Everybody_has_one_voice_whatever_they_say()
    {
        Assert.Equal(3, Voices("vo_character_kid_laugh", "vo_character_kid_wave", "vo_character_dad_wave", "adultVO_Laugh").Count());
        Assert.Equal(2, Voices("Char01_Hi", "Char01_YooHoo", "Char02_Hi", "Char02_YooHoo").Count());
        Assert.Equal(2, Voices("vo_character_mum_yawn", "vo_character_mum_sigh", "vo_character_toddler_laugh").Count());

        static IEnumerable<(double, double, double)> Voices(params string[] names) => names
            .SelectMany(name => Enumerable.Range(0, 3).Select(take => Sounds.PeopleSounds.GetVoice(new(name, take))))
            .Select(voice => (voice.Pitch, voice.Age, voice.FormantScale)).Distinct();
    }

    [Fact]
    public void Files_are_written_with_a_table()
    {
        string folder = Path.Combine(Path.GetTempPath(), $"sounds-{Environment.ProcessId}");
        try
        {
            Assert.Equal(2, SoundFiles.Write(folder, "tap", "cow"));
            Assert.Equal(["cow.wav", "sounds.tsv", "tap.wav"], Directory.GetFiles(folder).Select(Path.GetFileName).Order());
            Assert.StartsWith("cow\tAnimals.Cow\t", File.ReadAllLines(Path.Combine(folder, "sounds.tsv"))[2]);
        }
        finally { Directory.Delete(folder, recursive: true); }
    }
}

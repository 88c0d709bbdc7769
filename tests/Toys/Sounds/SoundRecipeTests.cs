using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

public sealed class SoundRecipeTests
{
    [Theory]
    [InlineData("sfx_default_star_ping", "RewardSounds.Star")]
    [InlineData("truck_engine_start", "EngineSounds.Start")]
    [InlineData("sfx_avet_frisbee_throw", "SlideSounds.Swish")]
    [InlineData("sfx_pets_bathroom_sink_tap_on", "StreamSounds.OpenTap")]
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

    [Fact]
    public void All_listed_names_have_a_specific_recipe()
    {
        const string FallbackWords = "*";
        string[] unspecific = ["Generic", "oneshot_sound", "pitched_audio", "random_clips", "seq_sounds", "VO_Animal"];
        var missing = SoundNameList.All
            .Where(static entry => entry.Kind is "effect" or "voice" && RecipeBook.Find(new(entry.Name)).Words == FallbackWords)
            .Select(static entry => entry.Name).Where(name => !unspecific.Any(name.Contains));
        Assert.Empty(missing);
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

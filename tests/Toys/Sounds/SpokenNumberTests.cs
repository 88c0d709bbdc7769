using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

public sealed class SpokenNumberTests
{
    public SpokenNumberTests()
    {
        World.Start();
        Sound.Library = new SoundLibrary();
    }

    [Fact]
    public void Spoken_numbers_are_found_by_language()
    {
        var numbers = Sound.GetClipsInFolder("VO/German");
        Assert.Equal("one", numbers[0].Name);
        Assert.Equal("seven", numbers[6].Name);
        Assert.Equal(20, numbers.Count);
        Assert.InRange(numbers[6].Seconds, .3, 1.2);
        Assert.Empty(Sound.GetClipsInFolder("VO/Nowhere"));
    }

    [Fact]
    public void Spoken_numbers_have_a_similar_pitch_in_all_languages()
    {
        var voices = SpokenNumbers.Languages.AsParallel()
            .Select(static language => (language, Pitch: PitchMeter.MeasurePitch(language))).ToList();
        Assert.All(voices, static voice => Assert.InRange(voice.Pitch, 150, 210));
    }
}

using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SoundBankTests : AppSoundTestBase
{
    readonly AudioSourceAsset sounds;

    public SoundBankTests() => sounds = TestSoundBank.Create();

    [Fact]
    public void Clips_are_played_in_sequence()
    {
        Assert.Equal(1, PlayAndGetClipNumber("Steps"));
        Assert.Equal(2, PlayAndGetClipNumber("Steps"));
        Assert.Equal(3, PlayAndGetClipNumber("Steps"));
        Assert.Equal(1, PlayAndGetClipNumber("Steps"));
    }

    [Fact]
    public void Name_of_a_sound_is_case_insensitive()
    {
        Assert.Equal(1, PlayAndGetClipNumber("steps"));
        Assert.Equal(2, PlayAndGetClipNumber("STEPS"));
        Assert.Equal(3, PlayAndGetClipNumber("Steps"));
    }

    [Fact]
    public void Reset_sequence_begins_with_the_first_clip()
    {
        sounds.Play("Steps");

        sounds.ResetAudio("Steps");

        Assert.Equal(1, PlayAndGetClipNumber("Steps"));
    }

    [Fact]
    public void Random_sound_plays_all_of_its_clips()
    {
        var clipNumbers = Enumerable.Range(0, 40).Select(_ => PlayAndGetClipNumber("Any"));

        Assert.Equal([1, 2, 3], clipNumbers.Distinct().Order());
    }

    [Fact]
    public void Sound_source_is_a_copy_of_the_disabled_prefab_with_its_own_volume()
    {
        Assert.False(sounds.Get<SoundSource>()!.IsEnabled);

        sounds.Play("Steps", sounds.Transform);

        var source = sounds.GetAudioSource("steps")!;
        Assert.Equal(.5f, source.SpatialBlend);
        Assert.Equal(.5f, source.Volume);
    }

    [Fact]
    public void Sound_that_is_unknown_or_has_no_clips_does_not_play()
    {
        Assert.Equal(0f, sounds.Play("Nothing"));
        Assert.Equal(0f, sounds.Play("Unknown"));
        Assert.Null(sounds.GetAudioSource("Engine"));
    }

    [Fact]
    public void Looping_sound_fades_in_at_its_target()
    {
        var car = new SceneObject(name: "Car").Transform;

        sounds.Play("Engine", car, 1, 1.5f);
        World.Simulate(.5f);

        var engine = sounds.GetAudioSource("Engine")!;
        Assert.Equal(car, engine.Transform.Parent);
        Assert.Equal(1.5f, engine.Pitch);
        Assert.Equal(.4f, MathF.Round(engine.Volume, 2));
    }

    /// <summary>
    /// Plays a one-shot sound, and returns the number of the clip that was chosen. Clip 2, for example, is two seconds long.
    /// </summary>
    int PlayAndGetClipNumber(string id)
    {
        float seconds = sounds.Play(id);
        int number = (int)MathF.Round(seconds);
        Assert.Equal(number, seconds, .005f);
        return number;
    }
}

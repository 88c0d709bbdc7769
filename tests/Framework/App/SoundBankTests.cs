using Mobbi;
using R3;

namespace Toybox.Framework.Tests;

public sealed class SoundBankTests : AppSoundTestBase
{
    [Fact]
    public void One_shot_sounds_play_their_clips_in_sequence_or_at_random()
    {
        var sounds = AddAudioAsset();
        Assert.False(sounds.Get<SoundSource>()!.IsEnabled);

        // Play returns the length of the clip, in seconds.
        Assert.Equal([1, 2, 3, 1], new[] { "steps", "STEPS", "Steps", "Steps" }.Select(id => MathF.Round(sounds.Play(id), 2)));
        Assert.Equal(3, Enumerable.Range(0, 40).Select(_ => MathF.Round(sounds.Play("Any"))).Distinct().Count());

        sounds.ResetAudio("Steps");
        Assert.Equal(1, sounds.Play("Steps", sounds.Transform), .01f);
        Assert.Equal(.5f, sounds.GetAudioSource("steps")!.SpatialBlend);
        Assert.Equal(.5f, sounds.GetAudioSource("steps")!.Volume);
    }

    [Fact]
    public void Sound_that_is_unknown_or_has_no_clips_does_not_play()
    {
        var sounds = AddAudioAsset();
        Assert.Equal(0f, sounds.Play("Nothing"));
        Assert.Equal(0f, sounds.Play("Unknown"));
        Assert.Null(sounds.GetAudioSource("Engine"));
    }

    [Fact]
    public void Looping_sound_fades_in_at_its_target()
    {
        var sounds = AddAudioAsset();
        var car = new SceneObject(name: "Car").Transform;

        sounds.Play("Engine", car, 1, 1.5f);
        World.Simulate(.5f);

        var engine = sounds.GetAudioSource("Engine")!;
        Assert.Equal(car, engine.Transform.Parent);
        Assert.Equal(1.5f, engine.Pitch);
        Assert.Equal(.4f, MathF.Round(engine.Volume, 2));
    }
}

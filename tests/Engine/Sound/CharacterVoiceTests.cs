namespace Toybox.Engine.Tests;

public sealed class CharacterVoiceTests
{
    public CharacterVoiceTests() => TestSoundLibrary.Install();

    [Fact]
    public void Repeated_voice_does_not_interrupt_itself()
    {
        var character = new SceneObject(name: "Character").Transform;
        bool[] suppressed = new bool[4];
        for (int i = 0; i < suppressed.Length; i++)
        {
            Finger.Touch(0);
            World.Simulate(.4f);
            suppressed[i] = Sound.Play("vo_cheer_1", character)!.IsSilencedByOthers;
        }

        Assert.Equal([false, true, true, false], suppressed);
    }

    [Fact]
    public void Voice_that_fades_out_can_start_again()
    {
        var character = new SceneObject(name: "Character").Transform;
        Finger.Touch(0);
        World.Simulate(.1f);
        Assert.False(Sound.Play("vo_cheer_2", character)!.IsSilencedByOthers);

        World.Simulate(.1f);

        Sound.FadeOut("vo_cheer_2", seconds: .3f, character);

        Assert.False(Sound.PlayIfIdle("vo_cheer_2", character)!.IsSilencedByOthers);
    }

    [Fact]
    public void Only_three_voices_of_a_crowd_have_full_volume()
    {
        Finger.Touch(0);
        World.Simulate(.5f);
        Assert.Equal([1, 1, 1, .5f, .5f], Enumerable.Range(0, 5).Select(Cheer));

        World.Simulate(4);
        Assert.Equal([1, .5f], Enumerable.Range(5, 2).Select(Cheer));

        Finger.Touch(0);
        Assert.Equal(1, Cheer(7));

        static float Cheer(int character) => Sound.Play($"vo{character}_1", new SceneObject(name: "Character").Transform)!.LimiterGain;
    }
}

namespace Toybox.Engine.Tests;

public sealed class SmallTalkTests
{
    public SmallTalkTests() => TestSoundLibrary.Install();

    [Fact]
    public void Repeated_small_talk_is_quiet_except_after_a_touch()
    {
        Transform first = new SceneObject(name: "First character").Transform;
        Transform second = new SceneObject(name: "Second character").Transform;

        Finger.Touch(0);
        World.Simulate(.5f);
        Assert.Equal(1, Talk(first).LimiterGain);
        Assert.Equal(.4f, Talk(second).LimiterGain);

        Finger.Touch(0);
        Assert.Equal(1, Talk(second).LimiterGain);
    }

    [Fact]
    public void Repeated_small_talk_does_not_interrupt_another_voice_of_the_same_character()
    {
        var character = new SceneObject(name: "Character").Transform;
        Finger.Touch(0);
        World.Simulate(.5f);
        Talk(new SceneObject(name: "Other character").Transform);
        World.Simulate(1);

        var response = Sound.Play("vo_2", character)!;
        World.Simulate(.1f);

        Assert.True(Talk(character).IsSilencedByOthers);
        Assert.False(response.IsSilencedByOthers);
    }

    static PlayingSound Talk(Transform character)
    {
        var talk = Sound.Play("vo_talk", character)!;
        World.Simulate(.1f);
        return talk;
    }
}

namespace Toybox.Engine.Tests;

/// <summary>Tests for sound fatigue: sounds become quieter with each repetition.</summary>
public sealed class SoundFatigueTests
{
    public SoundFatigueTests() => TestSoundLibrary.Install();

    [Fact]
    public void Repeated_notes_with_different_numbers_become_quieter()
    {
        PlayingSound? lastNote = null;
        for (int i = 0; i < 10; i++)
        {
            lastNote = Sound.Play($"note_{1 + i % 4}");
            World.Simulate(8);
        }
        Assert.InRange(lastNote!.LimiterGain, .1f, .5f);
    }

    [Theory]
    [InlineData(5, 30, .1f, .5f)]
    [InlineData(1, 40, 1, 1)]
    public void Repeated_sounds_become_quieter_unless_they_are_rare(int knocksInSeries, float pause, float minGain, float maxGain)
    {
        PlayingSound? lastKnock = null;
        for (int series = 0; series < 4; series++)
        {
            World.Simulate(pause);
            for (int i = 0; i < knocksInSeries; i++)
            {
                lastKnock = Sound.Play("knock_0.5");
                World.Simulate(1);
            }
        }
        Assert.InRange(lastKnock!.LimiterGain, minGain, maxGain);
    }

    [Fact]
    public void Continuous_loop_becomes_quieter_until_the_next_touch()
    {
        var engine = Sound.Play("hum_loop")!;
        World.Simulate(30);
        Assert.InRange(engine.CurrentGain, .3f, .4f);

        Finger.Touch(0);
        World.Simulate(.2f);
        Assert.Equal(1, engine.CurrentGain);
    }
}

using Toybox.Synth;

namespace Toybox.Engine.Tests;

public sealed class SoundClickTests
{
    public SoundClickTests() => TestSoundLibrary.Install();

    [Fact]
    public void Changes_of_volume_pitch_and_state_do_not_click()
    {
        var effects = Sound.GetKindBus(SoundKind.Effect);
        var hum = Sound.Play("hum_loop")!;
        World.Simulate(.1f);
        var recording = Sound.StartRecording();
        World.Simulate(2.5f);

        effects.Pitch = 1.3f;
        World.Simulate(1.5f);

        Action[] changes =
        [
            () => hum.Volume = .2f,
            () => hum.IsPaused = true,
            () => hum.IsPaused = false,
            () =>
            {
                hum.Volume = 1;
                effects.Pitch = 0;
            },
            () => effects.Pitch = 1,
            () => Sound.Stop("hum_loop"),
        ];
        foreach (var change in changes)
        {
            change();
            World.Simulate(.1f);
        }

        Assert.InRange(recording.Peak, .45f, .55f);
        ClickDetector.AssertHasNoClicks(recording);
    }

    [Fact]
    public void Loop_that_starts_at_a_high_sample_does_not_click()
    {
        const int Start = 60;
        float[] wave = TestSoundLibrary.SynthesiseTone(seconds: 1, loops: true).Samples;
        var recording = Sound.StartRecording();
        var hum = new SceneObject(name: "Hum").Add<SoundSource>();
        hum.Clip = new("hum", new Audio([.. wave[Start..], .. wave[..Start]]) { Loops = true });
        hum.Loops = true;

        hum.Play();
        World.Simulate(.5f);

        Assert.InRange(recording.Peak, .45f, .55f);
        ClickDetector.AssertHasNoClicks(recording);
    }
}

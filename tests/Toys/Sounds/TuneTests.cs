using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

public sealed class TuneTests
{
    [Fact]
    public void All_tunes_are_valid_and_have_notes_for_every_part()
    {
        Assert.True(TuneCatalogue.Tunes.Count() >= 15);

        foreach (string tune in TuneCatalogue.Tunes)
        {
            var score = TuneCatalogue.LoadScore(tune);
            Assert.InRange(score.Seconds, 30, 180);
            Assert.All(score.Parts, part => Assert.NotEmpty(part.Notes));
            var stemParts = score.Stems.SelectMany(static stem => stem.Value);
            Assert.All(stemParts, name => Assert.Contains(score.Parts, part => part.Name == name));
        }
    }

    [Theory]
    [InlineData("mus_farm_loop", "C")]
    [InlineData("mus_sea_loop", "F")]
    [InlineData("mus_train_loop", "G")]
    [InlineData("mus_disco_loop", "C")]
    public void Key_of_a_tune_is_known(string tune, string key) =>
        Assert.Equal(Pitch.ParseNote(key), TuneCatalogue.GetMusicKey(new(tune)));

    [Fact]
    public void Tune_loops_without_a_click()
    {
        float[] samples = new Tune(TuneCatalogue.LoadScore("school")).Render();
        float maxStep = 0;
        for (int i = 2; i < 96000; i += 2) maxStep = Math.Max(maxStep, Math.Abs(samples[i] - samples[i - 2]));
        Assert.True(Math.Abs(samples[0] - samples[^2]) <= maxStep);
    }

    [Fact]
    public void Playing_a_tune_does_not_allocate()
    {
        var player = new Tune(TuneCatalogue.LoadScore("train")).Open();
        const int FramesPerBuffer = 800;
        var buffer = new float[2 * FramesPerBuffer];
        // Number of audio buffers until all notes are synthesised and all lists have reached their maximum size.
        const int WarmUpBuffers = 3000;
        for (int i = 0; i < WarmUpBuffers; i++) player.Read(FramesPerBuffer * i, buffer, canBlock: true);
        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        for (int i = WarmUpBuffers; i < WarmUpBuffers + 300; i++) player.Read(FramesPerBuffer * i, buffer, canBlock: false);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - allocatedBefore);
    }
}

using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class WaterWaveTests
{
    public WaterWaveTests() => World.Start();

    [Fact]
    public void Waves_follow_each_other_and_run_out()
    {
        var waves = AddWaves(static _ => { });
        World.Simulate(.25f);
        AssertWavePositions(waves, .25f, .75f);

        var waterWave = waves[0].Get<WaterWave>()!;
        waterWave.StopWaves(2);
        World.Simulate(1);
        waterWave.StartWaves();
        World.Simulate(2.25f);
        AssertWavePositions(waves, .25f, .75f);

        waterWave.StopWaves(.1f);
        World.Simulate(2);
        Assert.Equal([1, 1], GetWavePositions(waves));
    }

    [Fact]
    public void Second_wave_appears_later_if_the_waves_are_not_prewarmed()
    {
        var waves = AddWaves(static wave => wave.prewarm = false);
        Assert.Equal([true, false], waves.Select(wave => wave.IsEnabled));
        World.Simulate(.6f);
        Assert.Equal([true, true], waves.Select(wave => wave.IsEnabled));
    }

    static MeshRenderer[] AddWaves(Action<WaterWave> configure)
    {
        var rings = new SceneObject(name: "Rings");
        rings.Add<MeshRenderer>();
        rings.Add<WaterWave>(wave =>
        {
            wave.endOffsetValue = new(0, 1);
            wave.startTilingValue = Vector2.One;
            wave.endTilingValue = Vector2.One;
            configure(wave);
        });
        World.Step();
        return [.. rings.GetAllInChildren<MeshRenderer>()];
    }

    static float[] GetWavePositions(MeshRenderer[] waves) => [.. waves.Select(wave => wave.Properties.GetVector(Surface.DecalOffset).Y)];

    static void AssertWavePositions(MeshRenderer[] waves, float first, float second) =>
        Assert.Equal([first, second], GetWavePositions(waves), (a, b) => MathF.Abs(a - b) < .05f);
}

using Mobbi.VyxWater;

namespace Toybox.Framework.Tests;

public sealed class ProceduralWaterTests : WaterFixture
{
    [Theory]
    [InlineData(100.5f, 1, 10, 101, 20, 10)]
    [InlineData(100, .8f, 10, 125, 25, 10)]
    [InlineData(100, 1, 1.25f, 100, 2, 1)]
    [InlineData(100, 1, .1f, 100, 1, .5f)]
    public void Width_and_wave_length_are_rounded_to_whole_segments(float width, float spacing, float waveLength, int segments,
        int waveSegments, float expectedWaveLength)
    {
        var water = AddPool(water =>
        {
            water.waterSize.X = width;
            water.widthSegSpacing = spacing;
            water.idleWaveLength = waveLength;
        });

        Assert.Equal(segments, water.WidthSegments);
        Assert.Equal(waveSegments, water.WaveSegments);
        Assert.Equal(expectedWaveLength, water.idleWaveLength);
        Assert.Equal(segments * spacing, water.waterSize.X, 1e-3f);

        play.Wait(1);
    }

    [Fact]
    public void Splash_spreads_to_both_sides()
    {
        var water = AddStillPool();
        float restHeight = GetHeightAt(water, x: 0);

        water.Splash(default, new(0, -4));
        play.Wait(.1f);
        Assert.True(GetHeightAt(water, x: 0) < restHeight - .05f);

        float maxDeviationLeft = 0;
        float maxDeviationRight = 0;
        for (int i = 0; i < 120; i++)
        {
            maxDeviationLeft = MathF.Max(maxDeviationLeft, MathF.Abs(GetHeightAt(water, x: -4) - restHeight));
            maxDeviationRight = MathF.Max(maxDeviationRight, MathF.Abs(GetHeightAt(water, x: 4) - restHeight));
            play.Wait(Time.FrameSeconds);
        }
        // The splash pushes down its own point of the surface and the next one on the right.
        Assert.True(maxDeviationLeft > .01f);
        Assert.True(maxDeviationRight > .02f);
    }

    [Fact]
    public void Water_calms_down_after_a_splash()
    {
        var water = AddStillPool();
        float edgeX = -water.waterSize.X / 2;
        float edgeHeight = GetHeightAt(water, edgeX);
        float restHeight = GetHeightAt(water, x: 0);

        water.Splash(default, new(0, -4));
        play.Wait(12);

        Assert.Equal(restHeight, GetHeightAt(water, x: 0), .02f);
        Assert.Equal(edgeHeight, GetHeightAt(water, edgeX));
    }

    [Fact]
    public void Fast_splash_makes_larger_drops()
    {
        var water = AddStillPool();

        water.Splash(default, new(0, -4));
        Assert.All(Scenes.FindAll<Animator>(), drops => Assert.Equal(Vector3.One, drops.Transform.LocalScale));

        water.Splash(new(3, 0, 0), new(0, 40));
        Assert.Contains(Scenes.FindAll<Animator>(), drops => drops.Transform is { LocalScale.X: 3, Position.X: 3 });
    }

    [Fact]
    public void Splash_outside_the_water_is_ignored()
    {
        var water = AddStillPool();
        var oldVertices = water.Vertices.ToArray();
        water.Splash(new(-400, 0, 0), new(0, 4));
        play.Wait(.1f);
        Assert.Equal(oldVertices, water.Vertices.ToArray());
    }

    [Fact]
    public void Water_outside_the_view_does_not_move()
    {
        var water = AddPool(water => water.waterSize = new(10, 4));
        float oldHeight = GetHeightAt(water, x: 0);

        play.Wait(.5f);
        Assert.NotEqual(oldHeight, GetHeightAt(water, x: 0));

        water.Transform.Position = new(0, 100, 0);
        play.Wait(2 * Time.FrameSeconds);
        oldHeight = GetHeightAt(water, x: 0);
        play.Wait(.5f);
        Assert.Equal(oldHeight, GetHeightAt(water, x: 0));
    }

    /// <summary>Adds a pool with a calm surface, in which splashes throw up droplets.</summary>
    ProceduralWater AddStillPool() => AddPool(static water =>
    {
        water.idleWaveHeight = 0;
        water.damping = .1f;
        water.splashPrefab = CreateDrops();
        water.splashPoolSize = 2;
    });
}

namespace Toybox.Engine.Tests;

public sealed class ParticleBurstTests
{
    public ParticleBurstTests() => World.Start();

    [Fact]
    public void Burst_repeats_only_if_the_system_loops()
    {
        var once = TestParticles.CreateBurst(7);
        var looping = TestParticles.CreateBurst(7);
        looping.Loops = true;

        World.Simulate(.3f);
        Assert.Equal(7, once.Count);
        Assert.Equal(7, looping.Count);

        World.Simulate(.4f);
        Assert.Equal(7, once.Count);
        Assert.Equal(14, looping.Count);

        World.Simulate(1);
        Assert.False(once.IsPlaying);
    }

    [Fact]
    public void System_can_destroy_its_object_at_the_end()
    {
        var puff = TestParticles.CreateBurst(3);
        puff.DestroysObject = true;

        World.Simulate(1.2f);

        Assert.False(puff.Object.IsAlive);
    }
}

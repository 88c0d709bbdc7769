namespace Toybox.Engine.Tests;

public sealed class CoroutineAllocationTests
{
    readonly Actor actor = Actor.AddToNewWorld();

    [Fact]
    public void Running_coroutines_do_not_allocate()
    {
        float sum = 0;
        for (int i = 0; i < 100; i++)
        {
            actor.RunCoroutine(Forever());
            actor.Over(60, progress => sum += progress);
        }
        World.Simulate(1);
        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        World.Simulate(1);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - allocatedBefore);

        static IEnumerator<Wait> Forever()
        {
            while (true) yield return Wait.Seconds(.05f);
        }
    }
}

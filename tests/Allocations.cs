static class Allocations
{
    /// <summary>Checks that an action allocates no memory on this thread. Runs it twice, since the first time may fill caches.</summary>
    public static void AssertNone(Action action)
    {
        action();
        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        action();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - allocatedBefore);
    }
}

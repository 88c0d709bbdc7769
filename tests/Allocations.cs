static class Allocations
{
    /// <summary>Asserts that an action allocates no memory on this thread. Runs it twice, because the first run may fill caches.</summary>
    public static void AssertNone(Action action)
    {
        action();
        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        action();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - allocatedBefore);
    }
}

namespace Quillmark.Core;

/// <summary>Frees unused memory, and logs the memory usage before and after.</summary>
static class UnusedMemory
{
    const float BytesPerMegabyte = 1 << 20;

    static float UsedMegabytes => GC.GetTotalMemory(forceFullCollection: false) / BytesPerMegabyte;

    public static void Release()
    {
        Log.Info($" Memory cleanup starting - GC Total memory {UsedMegabytes} MB");
        Assets.ReleaseUnused();
        GC.Collect();
        Log.Info($" Memory cleanup done - GC Total memory {UsedMegabytes} MB");
    }
}

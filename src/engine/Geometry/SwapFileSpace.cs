namespace Toybox;

/// <summary>Allocates free space in the <see cref="MeshSwapFile"/>, including the space of meshes that no longer exist.</summary>
sealed class SwapFileSpace
{
    /// <summary>Free byte range of the file. The end is exclusive.</summary>
    readonly record struct Gap(long Start, long End)
    {
        public long Length => End - Start;
    }

    readonly List<Gap> gaps = [];

    /// <summary>Finds the free ranges between the given slots. The last range has no end.</summary>
    public SwapFileSpace(IEnumerable<MeshSwapSlot> usedSlots)
    {
        long end = 0;
        foreach (var slot in usedSlots.OrderBy(static slot => slot.Start))
        {
            if (slot.Start > end) gaps.Add(new(end, slot.Start));
            end = Math.Max(end, slot.Start + slot.ByteLength);
        }
        gaps.Add(new(end, long.MaxValue));
    }

    /// <summary>Reserves space in the first free range that is large enough, and returns its byte offset in the file.</summary>
    public long Allocate(long byteLength)
    {
        int index = gaps.FindIndex(gap => gap.Length >= byteLength);
        var (start, end) = gaps[index];
        gaps[index] = new(start + byteLength, end);
        return start;
    }
}

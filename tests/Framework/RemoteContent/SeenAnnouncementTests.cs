using Quillmark.Announcements;

namespace Toybox.Framework.Tests;

public sealed class SeenAnnouncementTests : IDisposable
{
    const int HeaderBytes = 2;
    const int IdBytes = 16;
    const int Capacity = 200;
    const int FullLength = HeaderBytes + Capacity * IdBytes;

    readonly string path = Path.GetTempFileName();

    public void Dispose() => File.Delete(path);

    static Guid CreateId(int number) => new(number, 0, 0, new byte[8]);

    INewGuidsSet FindNewIds(int first, int count)
    {
        var storedIds = new StreamGuidCollection(() => File.Open(path, FileMode.OpenOrCreate), Capacity);
        return storedIds.GetNewGuidsSet(Enumerable.Range(first, count).Select(CreateId));
    }

    /// <summary>Stores IDs of announcements, and returns how many of them were new.</summary>
    int StoreAndCountNew(int first, int count)
    {
        var newIds = FindNewIds(first, count);
        newIds.Save();
        return newIds.Count;
    }

    /// <summary>Asserts the state of the ring buffer file that stores the IDs of known announcements.</summary>
    /// <param name="slotCount">Expected number of slots in the file, with one ID each.</param>
    /// <param name="nextSlot">Expected index of the slot that is written next.</param>
    void AssertRing(int slotCount, int nextSlot)
    {
        byte[] bytes = File.ReadAllBytes(path);
        Assert.Equal(HeaderBytes + slotCount * IdBytes, bytes.Length);
        Assert.Equal(HeaderBytes + nextSlot * IdBytes, BitConverter.ToUInt16(bytes));
    }

    [Fact]
    public void Saving_twice_stores_the_ids_once()
    {
        var newIds = FindNewIds(first: 1, count: 3);
        newIds.Save();
        newIds.Save();
        AssertRing(slotCount: 3, nextSlot: 3);
    }

    [Fact]
    public void Ring_of_seen_ids_grows_to_its_full_size_and_then_replaces_the_oldest()
    {
        Assert.Equal(3, StoreAndCountNew(first: 1, count: 3));
        AssertRing(slotCount: 3, nextSlot: 3);
        Assert.Equal(CreateId(1).ToByteArray(), File.ReadAllBytes(path)[HeaderBytes..(HeaderBytes + IdBytes)]);

        Assert.Equal(Capacity - 1, StoreAndCountNew(first: 1, count: Capacity + 2));
        AssertRing(Capacity, nextSlot: 2);

        Assert.Equal(0, StoreAndCountNew(first: 3, count: Capacity));
        Assert.Equal(2, StoreAndCountNew(first: 1, count: 2));
        AssertRing(Capacity, nextSlot: 4);
    }

    [Fact]
    public void Only_the_last_ids_are_kept_of_more_than_fit_into_the_ring()
    {
        Assert.Equal(Capacity + 50, StoreAndCountNew(first: 1, count: Capacity + 50));
        AssertRing(Capacity, nextSlot: 0);
        Assert.Equal(0, StoreAndCountNew(first: 51, count: Capacity));
    }

    [Theory]
    [InlineData(FullLength, 0, Capacity, 1)]
    [InlineData(FullLength, 7, Capacity, 1)]
    [InlineData(FullLength, 65522, Capacity, 1)]
    [InlineData(FullLength, FullLength - IdBytes, Capacity, 0)]
    [InlineData(HeaderBytes + IdBytes + 7, 999, 2, 2)]
    public void Damaged_ring_is_repaired_in_whole_slots(int length, ushort header, int expectedSlotCount, int expectedNextSlot)
    {
        File.WriteAllBytes(path, [.. BitConverter.GetBytes(header), .. new byte[length - HeaderBytes]]);
        Assert.Equal(1, StoreAndCountNew(7, 1));
        AssertRing(expectedSlotCount, expectedNextSlot);
        Assert.Equal(0, StoreAndCountNew(7, 1));
    }
}

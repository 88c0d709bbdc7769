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

    [Fact]
    public void Saving_twice_stores_the_ids_once()
    {
        var newIds = FindNewIds(first: 1, count: 3);
        newIds.Save();
        newIds.Save();
        AssertRing(slotCount: 3, nextSlot: 3);
    }

    [Fact]
    public void New_ids_are_appended()
    {
        Assert.Equal(3, StoreAndCountNew(first: 1, count: 3));
        AssertRing(slotCount: 3, nextSlot: 3);
        Assert.Equal(CreateId(1).ToByteArray(), File.ReadAllBytes(path)[HeaderBytes..(HeaderBytes + IdBytes)]);

        Assert.Equal(2, StoreAndCountNew(first: 1, count: 5));
        AssertRing(slotCount: 5, nextSlot: 5);
    }

    [Fact]
    public void Growing_ring_wraps_around_at_its_full_size()
    {
        StoreAndCountNew(first: 1, count: 3);

        Assert.Equal(Capacity - 1, StoreAndCountNew(first: 1, count: Capacity + 2));

        AssertRing(Capacity, nextSlot: 2);
    }

    [Fact]
    public void Full_ring_replaces_the_oldest_ids()
    {
        StoreAndCountNew(first: 1, count: Capacity);

        Assert.Equal(2, StoreAndCountNew(first: Capacity + 1, count: 2));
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
    [InlineData(0)]
    // Offset between two slots.
    [InlineData(7)]
    // Offset of a slot beyond the end of the ring buffer.
    [InlineData(HeaderBytes + 4095 * IdBytes)]
    public void Damaged_header_starts_again_at_the_first_slot(ushort header)
    {
        WriteRing(FullLength, header);

        AssertStoresNewId();

        AssertRing(Capacity, nextSlot: 1);
    }

    [Fact]
    public void Ring_continues_at_the_first_slot_after_the_last_one()
    {
        WriteRing(FullLength, header: FullLength - IdBytes);

        AssertStoresNewId();

        AssertRing(Capacity, nextSlot: 0);
    }

    [Fact]
    public void Incomplete_slot_is_overwritten()
    {
        WriteRing(HeaderBytes + IdBytes + 7, header: 999);

        AssertStoresNewId();

        AssertRing(slotCount: 2, nextSlot: 2);
    }

    static Guid CreateId(int number) => new(number, 0, 0, new byte[8]);

    INewGuidsSet FindNewIds(int first, int count)
    {
        var storedIds = new StreamGuidCollection(() => File.Open(path, FileMode.OpenOrCreate), Capacity);
        return storedIds.GetNewGuidsSet(Enumerable.Range(first, count).Select(CreateId));
    }

    /// <summary>Stores the IDs of announcements, and returns how many of them were new.</summary>
    int StoreAndCountNew(int first, int count)
    {
        var newIds = FindNewIds(first, count);
        newIds.Save();
        return newIds.Count;
    }

    /// <summary>Asserts the state of the ring buffer file that stores the IDs of known announcements.</summary>
    /// <param name="slotCount">Expected number of slots in the file. Each slot holds one ID.</param>
    /// <param name="nextSlot">Expected index of the slot to which the next ID will be written.</param>
    void AssertRing(int slotCount, int nextSlot)
    {
        byte[] bytes = File.ReadAllBytes(path);
        Assert.Equal(HeaderBytes + slotCount * IdBytes, bytes.Length);
        Assert.Equal(HeaderBytes + nextSlot * IdBytes, BitConverter.ToUInt16(bytes));
    }

    /// <summary>Writes a ring buffer file with empty slots.</summary>
    /// <param name="length">Total size of the file, in bytes.</param>
    /// <param name="header">Byte offset in the file at which the next ID will be written.</param>
    void WriteRing(int length, ushort header) =>
        File.WriteAllBytes(path, [.. BitConverter.GetBytes(header), .. new byte[length - HeaderBytes]]);

    void AssertStoresNewId()
    {
        Assert.Equal(1, StoreAndCountNew(7, 1));
        Assert.Equal(0, StoreAndCountNew(7, 1));
    }
}

namespace Mobbi;

/// <summary>
/// A queue with two ends and a fixed number of places, for what is filled and emptied in every frame. Nothing is allocated after it has
/// been made, and its elements are changed in place. A copy shares the places but counts for itself: keep it in one field.
/// </summary>
/// <remarks>Taking more than there is, or adding more than there is room for, throws and changes nothing.</remarks>
public struct NonAllocCollection<T>(int capacity)
{
    readonly T[]? data = new T[capacity];
    int head;

    public readonly int Capacity => data?.Length ?? 0;

    public int Count { get; private set; }

    public readonly int LastIndex => Count > 0 ? Count - 1 : throw new IndexOutOfRangeException();

    /// <summary>Counted from the front. The reference holds until something comes or goes.</summary>
    public readonly ref T this[int index]
    {
        get
        {
            if (data is null || (uint)index >= (uint)Count) throw new IndexOutOfRangeException();
            return ref data[(head + index) % data.Length];
        }
    }

    public readonly ref T First => ref this[0];

    public readonly ref T Last => ref this[LastIndex];

    /// <summary>Adds behind the last one.</summary>
    public void Push(T item)
    {
        Grow();
        Last = item;
    }

    /// <summary>Adds before the first one.</summary>
    public void Unshift(T item)
    {
        Grow();
        head = (head > 0 ? head : Capacity) - 1;
        First = item;
    }

    /// <summary>Drops the last one.</summary>
    public void Pop()
    {
        Last = default!;
        Count--;
    }

    /// <summary>Drops the first one.</summary>
    public void Shift()
    {
        First = default!;
        Count--;
        head = (head + 1) % Capacity;
    }

    /// <summary>Drops all behind that one.</summary>
    public void PopFrom(int index)
    {
        for (int rest = Count - index - 1; rest > 0; rest--) Pop();
    }

    /// <summary>Drops all before that one.</summary>
    public void PopTo(int index)
    {
        for (; index > 0; index--) Shift();
    }

    public void Clear()
    {
        while (Count > 0) Pop();
    }

    void Grow()
    {
        if (Count == Capacity) throw new IndexOutOfRangeException();
        Count++;
    }
}

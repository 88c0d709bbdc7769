namespace Mobbi;

/// <summary>
/// Double-ended queue (deque) in a ring buffer with a fixed capacity, which does not allocate memory after its creation. Elements can be
/// changed in place. A copy of this struct shares the elements but not the count, so store it in a single field.
/// </summary>
/// <remarks>Removing an element from an empty queue, or adding an element to a full one, throws an exception and does not change the
/// queue.</remarks>
public struct NonAllocCollection<T>(int capacity)
{
    readonly T[]? data = new T[capacity];
    int head;

    public readonly int Capacity => data?.Length ?? 0;

    public int Count { get; private set; }

    public readonly int LastIndex => Count > 0 ? Count - 1 : throw new IndexOutOfRangeException();

    /// <summary>
    /// Returns a reference to an element of the queue by its index from the front. The reference is valid until elements are added or
    /// removed.
    /// </summary>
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

    /// <summary>Adds an element to the end of the queue.</summary>
    public void Push(T item)
    {
        IncreaseCount();
        Last = item;
    }

    /// <summary>Adds an element to the front of the queue.</summary>
    public void Unshift(T item)
    {
        IncreaseCount();
        head = (head > 0 ? head : Capacity) - 1;
        First = item;
    }

    /// <summary>Removes the last element of the queue.</summary>
    public void Pop()
    {
        Last = default!;
        Count--;
    }

    /// <summary>Removes the first element of the queue.</summary>
    public void Shift()
    {
        First = default!;
        Count--;
        head = (head + 1) % Capacity;
    }

    /// <summary>Removes all elements of the queue after an index.</summary>
    public void PopFrom(int index)
    {
        for (int remaining = Count - index - 1; remaining > 0; remaining--) Pop();
    }

    /// <summary>Removes all elements of the queue before an index.</summary>
    public void PopTo(int index)
    {
        for (int i = 0; i < index; i++) Shift();
    }

    public void Clear()
    {
        while (Count > 0) Pop();
    }

    void IncreaseCount()
    {
        if (Count == Capacity) throw new IndexOutOfRangeException();
        Count++;
    }
}

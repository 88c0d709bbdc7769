namespace Mobbi;

/// <summary>
/// Fixed-capacity deque (double-ended queue) in a ring buffer, which allocates no memory after its creation. Elements can be modified in
/// place. Copies of this struct share the elements but not the count, so keep it in a single field.
/// </summary>
/// <remarks>Adding to a full queue, or removing from an empty one, throws an exception and leaves the queue unchanged.</remarks>
public struct NonAllocCollection<T>(int capacity)
{
    readonly T[]? data = new T[capacity];
    int head;

    public readonly int Capacity => data?.Length ?? 0;

    public int Count { get; private set; }

    public readonly int LastIndex => Count > 0 ? Count - 1 : throw new IndexOutOfRangeException();

    /// <summary>
    /// Returns a reference to the element at an index, counted from the front. Valid until elements are added or removed.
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

    /// <summary>Adds an element to the back of the queue.</summary>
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

    /// <summary>Removes the element at the back of the queue.</summary>
    public void Pop()
    {
        Last = default!;
        Count--;
    }

    /// <summary>Removes the element at the front of the queue.</summary>
    public void Shift()
    {
        First = default!;
        Count--;
        head = (head + 1) % Capacity;
    }

    /// <summary>Removes all elements after the given index. The element at the index is kept.</summary>
    public void PopFrom(int index)
    {
        for (int remaining = Count - index - 1; remaining > 0; remaining--) Pop();
    }

    /// <summary>Removes all elements before the given index. The element at the index is kept and becomes the first.</summary>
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

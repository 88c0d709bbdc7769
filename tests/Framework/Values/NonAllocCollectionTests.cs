/*
 * Checks a collection of fixed capacity that can grow and shrink at both ends. The tests fill it
 * through CreateCollection and compare its content as a string from Read, so the order of the
 * letters shows the order of the elements. Calls that do not fit the current content throw an
 * IndexOutOfRangeException.
 */
using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class NonAllocCollectionTests
{
    [Fact]
    public void Elements_can_be_added_at_both_ends()
    {
        var letters = CreateCollection(3, "ab");

        letters.Unshift('c');

        Assert.Equal("cab", Read(letters));
        Assert.Equal(('c', 'b'), (letters.First, letters.Last));
        Assert.Equal(2, letters.LastIndex);
    }

    [Fact]
    public void Removed_elements_make_room_at_both_ends()
    {
        var letters = CreateCollection(3, "cab");

        // The collection is full, so each Push needs the place that a Shift has freed at the other
        // end: "cab" becomes "abd" and then "bde".
        letters.Shift();
        letters.Push('d');
        letters.Shift();
        letters.Push('e');
        Assert.Equal("bde", Read(letters));

        letters.Pop();
        letters.Unshift('f');
        Assert.Equal("fbd", Read(letters));
    }

    [Fact]
    public void Elements_can_be_changed_in_place()
    {
        var letters = CreateCollection(3, "fbd");
        // The element itself is raised from 'b' to 'c', and its neighbours stay where they are.
        letters[1]++;
        Assert.Equal("fcd", Read(letters));
    }

    [Fact]
    public void Cleared_collection_can_be_filled_again()
    {
        var letters = CreateCollection(3, "fcd");
        letters.Clear();
        letters.Push('g');
        Assert.Equal("g", Read(letters));
    }

    /// <summary>
    /// The element at the index is kept, so 1 leaves "ab". An index past the end removes nothing,
    /// and -1 removes everything.
    /// </summary>
    [Theory]
    [InlineData(1, "ab")]
    [InlineData(5, "abcd")]
    [InlineData(-1, "")]
    public void PopFrom_removes_all_elements_after_an_index(int index, string expected)
    {
        var letters = CreateCollection(4, "abcd");
        letters.PopFrom(index);
        Assert.Equal(expected, Read(letters));
    }

    /// <summary>
    /// The element at the index becomes the first one, so 2 leaves "cd". The index may equal the
    /// count, which empties the collection, and a negative one removes nothing.
    /// </summary>
    [Theory]
    [InlineData(2, "cd")]
    [InlineData(4, "")]
    [InlineData(-1, "abcd")]
    public void PopTo_removes_all_elements_before_an_index(int index, string expected)
    {
        var letters = CreateCollection(4, "abcd");
        letters.PopTo(index);
        Assert.Equal(expected, Read(letters));
    }

    [Fact]
    public void Invalid_calls_throw()
    {
        NonAllocCollection<char> full = CreateCollection(2, "ab");
        NonAllocCollection<char> empty = CreateCollection(2, "");
        // A default value has no storage. It can be read as empty, but adding to it throws.
        NonAllocCollection<char> uninitialised = default;

        Action[] invalidCalls =
        [
            () => full.Push('c'), () => full.Unshift('c'), () => _ = full[2], () => _ = full[-1], () => empty.Pop(), () => empty.Shift(),
            () => _ = empty.First, () => _ = empty.Last, () => _ = empty.LastIndex, () => uninitialised.Push('c'),
            () => uninitialised.Unshift('c'), () => uninitialised.Pop(),
        ];

        foreach (var invalidCall in invalidCalls) Assert.Throws<IndexOutOfRangeException>(invalidCall);
        // The lambdas work on these same variables, so unchanged content shows that a failed call
        // leaves nothing half done.
        Assert.Equal("ab", Read(full));
        Assert.Equal("", Read(empty));
        Assert.Equal("", Read(uninitialised));
        // This call removes all elements before it throws.
        Assert.Throws<IndexOutOfRangeException>(() => full.PopTo(3));
        Assert.Equal("", Read(full));
    }

    [Fact]
    public void Removed_elements_are_no_longer_referenced()
    {
        var items = new NonAllocCollection<object?>(2);
        items.Push(new());
        // The reference points into the storage and outlives the removal. It becomes null only if
        // Clear wipes the place and does not merely reset the count.
        ref object? firstItem = ref items.First;
        items.Clear();
        Assert.Null(firstItem);
    }

    static string Read(in NonAllocCollection<char> letters)
    {
        string text = "";
        for (int i = 0; i < letters.Count; i++) text += letters[i];
        return text;
    }

    /// <summary>
    /// The text must not be longer than the capacity, or Push throws.
    /// </summary>
    static NonAllocCollection<char> CreateCollection(int capacity, string text)
    {
        var letters = new NonAllocCollection<char>(capacity);
        foreach (char letter in text) letters.Push(letter);
        return letters;
    }
}

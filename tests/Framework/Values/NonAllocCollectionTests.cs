using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class NonAllocCollectionTests
{
    static string Read(in NonAllocCollection<char> letters)
    {
        string text = "";
        for (int i = 0; i < letters.Count; i++) text += letters[i];
        return text;
    }

    static NonAllocCollection<char> CreateCollection(int capacity, string text)
    {
        var letters = new NonAllocCollection<char>(capacity);
        foreach (char letter in text) letters.Push(letter);
        return letters;
    }

    [Fact]
    public void It_grows_and_shrinks_at_both_ends()
    {
        var letters = CreateCollection(3, "ab");
        letters.Unshift('c');
        Assert.Equal("cab", Read(letters));
        Assert.Equal('c', letters.First);
        Assert.Equal('b', letters.Last);
        Assert.Equal(2, letters.LastIndex);
        letters.Shift();
        letters.Push('d');
        letters.Shift();
        letters.Push('e');
        Assert.Equal("bde", Read(letters));
        letters.Pop();
        letters.Unshift('f');
        Assert.Equal("fbd", Read(letters));
        letters[1]++;
        Assert.Equal("fcd", Read(letters));
        letters.Clear();
        letters.Push('g');
        Assert.Equal("g", Read(letters));
    }

    [Theory]
    [InlineData(1, "ab")]
    [InlineData(5, "abcd")]
    [InlineData(-1, "")]
    public void All_behind_one_go(int index, string left)
    {
        var letters = CreateCollection(4, "abcd");
        letters.PopFrom(index);
        Assert.Equal(left, Read(letters));
    }

    [Theory]
    [InlineData(2, "cd")]
    [InlineData(4, "")]
    [InlineData(-1, "abcd")]
    public void All_before_one_go(int index, string left)
    {
        var letters = CreateCollection(4, "abcd");
        letters.PopTo(index);
        Assert.Equal(left, Read(letters));
    }

    [Fact]
    public void Misuse_throws_and_changes_nothing()
    {
        NonAllocCollection<char> full = CreateCollection(2, "ab");
        NonAllocCollection<char> empty = CreateCollection(2, "");
        NonAllocCollection<char> none = default;
        Action[] misuses =
        [
            () => full.Push('c'), () => full.Unshift('c'), () => _ = full[2], () => _ = full[-1], () => empty.Pop(), () => empty.Shift(),
            () => _ = empty.First, () => _ = empty.Last, () => _ = empty.LastIndex, () => none.Push('c'),
            () => none.Unshift('c'), () => none.Pop(),
        ];
        foreach (var misuse in misuses) Assert.Throws<IndexOutOfRangeException>(misuse);
        Assert.Equal("ab", Read(full));
        Assert.Equal("", Read(empty));
        Assert.Equal("", Read(none));
        Assert.Throws<IndexOutOfRangeException>(() => full.PopTo(3));
        Assert.Equal("", Read(full));
    }

    [Fact]
    public void What_has_gone_is_not_held_any_longer()
    {
        var things = new NonAllocCollection<object?>(2);
        things.Push(new());
        ref object? place = ref things.First;
        things.Clear();
        Assert.Null(place);
    }
}

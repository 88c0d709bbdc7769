namespace Mobbi.WorldAnimals;

/// <summary>
/// Order in which the fisherman catches the junk. After each round, in which all junk is caught once, it is shuffled again.
/// </summary>
sealed class JunkOrder
{
    /// <summary>Elements of <see cref="BoatAndFisherman.junks"/> in their original order.</summary>
    readonly List<Catch> junks;

    readonly List<Catch> order;
    int nextIndex;

    public JunkOrder(List<Catch> junks)
    {
        this.junks = junks;
        order = [.. junks];
        // The first piece is one of the first three in the list, which are easy to recognise.
        order.ShuffleRange(0, 2);
        order.ShuffleRange(1, order.Count - 1);
    }

    /// <summary>Whether a new round begins with the next piece of junk.</summary>
    public bool IsRoundStart => nextIndex == 0;

    /// <summary>Returns one of the first two pieces of the original list at random. The round continues after it.</summary>
    public Catch TakeEasyJunk()
    {
        int index = GameRandom.Range(0, 2);
        ContinueAfter(index);
        return junks[index];
    }

    public Catch TakeNext()
    {
        var junk = order[nextIndex];
        ContinueAfter(nextIndex);
        return junk;
    }

    void ContinueAfter(int index)
    {
        nextIndex = index + 1;
        if (nextIndex < order.Count) return;
        GameRandom.Shuffle(order);
        nextIndex = 0;
    }
}

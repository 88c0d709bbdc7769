namespace Mobbi.WorldAnimals;

/// <summary>Random order in which the fisherman catches junk. It is reshuffled after each round.</summary>
sealed class JunkOrder
{
    /// <summary>Junk in the original, unshuffled order of <see cref="BoatAndFisherman.junks"/>.</summary>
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

    /// <summary>Whether the next piece of junk starts a new round.</summary>
    public bool IsRoundStart => nextIndex == 0;

    /// <summary>Returns one of the first two pieces of the unshuffled list at random. These are easy to recognise.</summary>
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

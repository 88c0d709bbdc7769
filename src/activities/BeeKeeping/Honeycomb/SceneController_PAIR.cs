namespace Mobbi.BeeKeeping;

/// <summary>
/// Controller of the pairs game in the beehive. Each level adds a pair of cards. After the level with eight pairs, the next one has a
/// random number of pairs.
/// </summary>
public sealed class SceneController_PAIR : AbstractSceneController<SceneController_PAIR>
{
    // Maximum number of pairs of cards on the table.
    const int MaxPairs = 8;

    const float FoundDelay = .5f;
    const float TurnBackDelay = .8f;
    const float BlockSeconds = 1;
    const float CheerSeconds = 1;
    const float ShrinkSeconds = .8f;

    public HoneycombHexGridMaker grid = null!;
    public CelebrationConfetti confetti = null!;

    // Requested number of pairs in the current deal. More than the maximum stands for a random number.
    int requestedPairCount = 1;

    int pairsFound;
    BKCard? firstFlippedCard;

    /// <summary>Number of pairs of cards in the current deal.</summary>
    public int PairCount { get; private set; }

    public bool IsWon => PairCount > 0 && pairsFound == PairCount;

    protected override void Prepare()
    {
        base.Prepare();
        grid.Clear();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        confetti.HandleOnTransitionComplete();
        DealPairs(IsWon ? PairCount + 1 : requestedPairCount);
    }

    void DealPairs(int newPairCount)
    {
        requestedPairCount = newPairCount;
        pairsFound = 0;
        firstFlippedCard = null;
        PairCount = grid.UpdateGameBoard(requestedPairCount > MaxPairs ? GameRandom.Range(2, MaxPairs) : requestedPairCount);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        confetti.HandleOnTransitionAway();
    }

    public override void HandleTimeOut()
    {
        foreach (var card in grid.Cards) card.Prompt();
    }

    /// <summary>Compares a card with the other face-up card, if there is one. Called when the card starts to turn face up.</summary>
    internal void ReadCurrentFlippedCard(BKCard card)
    {
        if (firstFlippedCard is not { } first)
        {
            firstFlippedCard = card;
            return;
        }
        firstFlippedCard = null;
        if (first.Type == card.Type) HandlePair(first, card);
        else HandleMismatch(first, card);
    }

    void HandlePair(BKCard first, BKCard second)
    {
        pairsFound++;
        Sound.PlayIfIdle(SFX.beee_mini_success);
        Routines.Add(After(FoundDelay, () =>
        {
            first.Celebrate();
            second.Celebrate();
        }));
        if (IsWon) Routines.Add(RunCoroutine(MoveToTheNextGame()));
    }

    IEnumerator<Wait> MoveToTheNextGame()
    {
        Sound.PlayIfIdle(SFX.beee_pairs_cheer_celebration);
        confetti.RevealConfetti();
        yield return Wait.Seconds(CheerSeconds);
        grid.Shrink();
        yield return Wait.Seconds(ShrinkSeconds);
        DealPairs(PairCount + 1);
    }

    void HandleMismatch(BKCard first, BKCard second)
    {
        foreach (var card in grid.Cards) card.BlockFor(BlockSeconds);
        Routines.Add(After(TurnBackDelay, () =>
        {
            first.FlipFrontToBack();
            second.FlipFrontToBack();
        }));
    }
}

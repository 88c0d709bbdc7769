namespace Mobbi.BeeKeeping;

/// <summary>Runs the pairs on the comb. Each board that is cleared makes room for a larger one.</summary>
public sealed class SceneController_PAIR : AbstractSceneController<SceneController_PAIR>
{
    /// <summary>After the largest board, any but the smallest and the largest may come.⧉2</summary>
    const int MaxPairs = 8;
    const int RandomSizesFrom = MaxPairs + 1;

    const float FoundDelay = .5f;
    const float TurnBackDelay = .8f;
    const float BlockSeconds = 1;
    const float CheerSeconds = 1;
    const float ShrinkSeconds = .8f;

    public HoneycombHexGridMaker grid = null!;
    public CelebrationConfetti confetti = null!;

    /// <summary>The number of pairs, or <see cref="RandomSizesFrom"/>.</summary>
    int game = 1;

    int pairsFound;
    BKCard? firstOfPair;

    /// <summary>On the board.</summary>
    public int PairCount { get; private set; }

    public bool IsWon => PairCount > 0 && pairsFound == PairCount;

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        grid.Clear();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        confetti.HandleOnTransitionComplete();
        Begin(IsWon ? PairCount + 1 : game);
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

    /// <summary>A card begins to turn up: it is compared before it shows its picture.</summary>
    internal void ReadCurrentFlippedCard(BKCard card)
    {
        if (firstOfPair is not { } other)
        {
            firstOfPair = card;
            return;
        }
        firstOfPair = null;
        if (other.Type == card.Type) HandlePair(other, card);
        else
        {
            foreach (var each in grid.Cards) each.Block(BlockSeconds);
            Routines.Add(After(TurnBackDelay, () =>
            {
                other.FlipFrontToBack();
                card.FlipFrontToBack();
            }));
        }
    }

    void Begin(int next)
    {
        game = next;
        PairCount = next == RandomSizesFrom ? Chance.Range(2, MaxPairs) : next;
        pairsFound = 0;
        firstOfPair = null;
        grid.UpdateGameBoard(PairCount);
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
        if (IsWon) Routines.Add(Run(MoveToTheNextGame()));
    }

    IEnumerator<Wait> MoveToTheNextGame()
    {
        Sound.PlayIfIdle(SFX.beee_pairs_cheer_celebration);
        confetti.RevealConfetti();
        yield return Wait.Seconds(CheerSeconds);
        foreach (var card in grid.Cards) card.Shrink();
        yield return Wait.Seconds(ShrinkSeconds);
        Begin(PairCount + 1);
    }
}

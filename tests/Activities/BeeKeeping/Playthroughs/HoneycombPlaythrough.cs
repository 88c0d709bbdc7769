namespace Mobbi.BeeKeeping.Tests;

/// <summary>
/// Automated playthrough of the memory game on the honeycomb: turns over cards, remembers their pictures, and finds all pairs.
/// </summary>
sealed class HoneycombPlaythrough() : Playthrough("BeeKeeping/Honeycomb")
{
    readonly HashSet<BKCard> knownCards = [];
    SceneController_PAIR comb = null!;

    protected override Dictionary<string, string> StopsRespondingOnPurpose => new() { ["Card"] = "lies open until its twin is found" };

    IReadOnlyList<BKCard> Cards => comb.grid.Cards;

    protected override void Play()
    {
        const int PairsOfLastBoard = 3;
        comb = Require<SceneController_PAIR>();
        var cheer = ListenFor(SFX.beee_pairs_cheer_celebration);
        do FindAllPairs();
        while (comb.PairCount < PairsOfLastBoard);
        WaitForReward("they cheer", cheer);
        WaitUntil("there is another board", () => !comb.IsWon);
    }

    void FindAllPairs()
    {
        WaitUntil("there is a board", () => Cards.Count > 0 && !comb.IsWon);
        Wait(.4f);
        TakeScreenshot(comb.PairCount == 1 ? "What is under the lids?" : $"{comb.PairCount} pairs");
        knownCards.Clear();
        RepeatUntil("all pairs are found", () => comb.IsWon, TurnNextCard);
        Wait(.5f);
        TakeScreenshot("All found");
    }

    void TurnNextCard()
    {
        var closedCards = Cards.Where(card => !card.ShowsFront && CanTouch(card)).ToList();
        if (closedCards.Count == 0) return;
        var openCard = Cards.FirstOrDefault(card => card.IsFaceUp && HasClosedTwin(card));
        var nextCard = ChooseCard(openCard, closedCards);
        knownCards.Add(nextCard);
        Tap(nextCard);
        Wait(openCard is null ? .4f : 1.1f);
        TakeScreenshot(nextCard.ShowsFront ? "There it is" : "Where was that?");
    }

    BKCard ChooseCard(BKCard? openCard, List<BKCard> closedCards)
    {
        BKCard? rememberedCard;
        if (openCard is null) rememberedCard = closedCards.Find(card => knownCards.Contains(card) && IsTwinKnown(card));
        else rememberedCard = closedCards.Find(card => card.Type == openCard.Type && knownCards.Contains(card));
        return rememberedCard ?? PickRandom(closedCards);
    }

    bool HasClosedTwin(BKCard card) => Cards.Any(other => IsPair(card, other) && !other.ShowsFront);

    bool IsTwinKnown(BKCard card) => knownCards.Any(other => IsPair(card, other));

    static bool IsPair(BKCard card, BKCard other) => other != card && other.Type == card.Type;
}

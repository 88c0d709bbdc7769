using Toybox.Toys.Cards;
using static Mobbi.Farm.MatchingGameController;

namespace Mobbi.Farm;

/// <summary>
/// Matching game, also known as pairs. Deals hands with more and more pairs, and compares the cards that the player turns over. A new game
/// starts whenever the player enters the scene.
/// </summary>
public sealed class MatchingGame(MatchingGameController controller, CardTable cardTable, IReadOnlyList<Card.CardData> cardData)
    : ITimeOutHandler, IDisposable
{
    const float DealInterval = .1f;
    const float DriftTime = .75f;

    readonly GameLogic gameLogic = new(cardData);
    readonly List<Card> activeCards = [];
    readonly List<Card> selectedCards = [];
    readonly List<Card> matchedCards = [];

    /// <summary>Coroutines of the current hand, which are stopped when the hand ends.</summary>
    readonly List<Coroutine> pendingRoutines = [];

    bool isMatchAllowed;

    static MatchingGame() => World.Ended += static () => IsOnboarding = true;

    /// <summary>
    /// Whether the player is still on the introductory hand, which has a single pair and is dealt only once per app session.
    /// </summary>
    public static bool IsOnboarding { get; private set; } = true;

    /// <summary>Zero-based index of the current hand. Hand 0 has a single pair.</summary>
    public int Round { get; private set; } = IsOnboarding ? -1 : 0;

    public IReadOnlyList<Card> ActiveCards => activeCards;

    /// <summary>Unmatched cards that are face up: either one card waiting for its partner, or two cards about to be turned back.</summary>
    public IReadOnlyList<Card> SelectedCards => selectedCards;

    public bool IsAcceptingTaps => selectedCards.Count < 2 && !activeCards.Exists(card => card.IsAnimating || !card.IsDealt);

    public void DealHand() => DealHand(Round + 1);

    void DealHand(int round)
    {
        ClearRound();
        controller.ResetMatchingColors();
        Round = round;
        var hand = gameLogic.GetHand(round);
        for (int i = 0; i < hand.Cards.Count; i++)
        {
            var card = cardTable.TakeCard<Card>(texture: null, hand.CardSize);
            card.InitWithData(hand.Cards[i].WithDealPosition(hand.GetPosition(i), hand.CardSize));
            card.OnTap += HandleTap;
            activeCards.Add(card);
            pendingRoutines.Add(controller.After((i + 1) * DealInterval, card.Deal));
        }

        controller.ResetSFX(nameof(AudioId.card_deal));
    }

    /// <summary>Clears the table and deals the hand after <paramref name="previousRound"/>.</summary>
    public void DealHandInSpecificRound(int previousRound)
    {
        foreach (var card in activeCards) card.DriftOff(DriftTime);
        IsOnboarding = previousRound < 1;
        DealHand(previousRound + 1);
    }

    void HandleTap(Card card)
    {
        if (!IsAcceptingTaps) return;
        bool wouldMatch = selectedCards.Exists(selected => selected.Value == card.Value);
        if (wouldMatch && !IsOnboarding && !isMatchAllowed) PreventMatch(card);
        card.FlipBackToFront();
        selectedCards.Add(card);
        if (selectedCards is [var first, var second]) CompareCards(first, second);
    }

    // Swaps the second card that the player turns in a hand, so that the first attempt never matches. This prevents the player from winning
    // a hand by luck.
    void PreventMatch(Card card)
    {
        var partner = activeCards.Find(other => other.Type == card.Type && other.Value != card.Value);
        if (partner is not null) card.SwapData(partner);
    }

    void CompareCards(Card first, Card second)
    {
        isMatchAllowed = true;
        if (first.Value != second.Value)
        {
            pendingRoutines.Add(controller.After(2, FlipCardsBack));
            return;
        }

        controller.HandleMatchingPair(first, second, Round);
        foreach (var card in selectedCards) card.AnimateMatchingPairs();
        matchedCards.AddRange(selectedCards);
        selectedCards.Clear();
        if (matchedCards.Count < activeCards.Count) return;

        IsOnboarding = false;
        pendingRoutines.Add(controller.RunCoroutine(controller.CelebrateRoutine(1.5f, Cheer, RemoveCards, DealHand)));
    }

    void FlipCardsBack()
    {
        foreach (var card in selectedCards) card.FlipFrontToBack();
        selectedCards.Clear();
    }

    void Cheer()
    {
        GameRandom.Shuffle(activeCards);
        foreach (var card in activeCards) card.AnimateCelebration();
    }

    void RemoveCards()
    {
        controller.PlaySFX(AudioId.card_sweep_away_2);
        foreach (var card in activeCards) card.DriftOff(DriftTime);
    }

    void ClearRound()
    {
        foreach (var routine in pendingRoutines) routine.Stop();
        foreach (var card in activeCards) card.OnTap -= HandleTap;
        pendingRoutines.Clear();
        activeCards.Clear();
        selectedCards.Clear();
        matchedCards.Clear();
        isMatchAllowed = false;
    }

    /// <summary>Stops the current hand, but leaves its cards on the table.</summary>
    public void Dispose() => ClearRound();

    public void HandleTimeOut()
    {
        controller.PlaySFX(AudioId.card_time_out);
        foreach (var card in activeCards)
            if (!card.ShowsFront) card.Wobble(AudioId.None, isSFX: true);
    }
}

using Toybox.Toys.Cards;
using static Mobbi.DoctorDoctor.CheckupHearingCard;
using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// Game of the hearing test, with three rounds. In each round, the player matches a sound card with one of two animal cards.
/// </summary>
sealed class CheckupHearingMatch : ITimeOutHandler, IDisposable
{
    const int RoundCount = 3;
    const int HandSize = 3;
    const float CardGap = 60;

    static readonly Vector2 cardSize = new(336, 387);
    static readonly Vector2 slotSize = new(200, 200 * cardSize.Y / cardSize.X);

    readonly CheckupHearingController controller;
    readonly CardTable table;
    readonly GameLogic gameLogic;
    Coroutine? dealing;

    /// <summary>Number of animals that the player has found in the hearing test.</summary>
    int score;

    public CheckupHearingMatch(CheckupHearingController controller, CardTable table, List<CardData> cards)
    {
        this.controller = controller;
        this.table = table;
        gameLogic = new(cards);
        for (int i = 0; i < RoundCount; i++) DealSlot(i);
    }

    /// <summary>Cards of the current round of the hearing test.</summary>
    public List<CheckupHearingCard> activeCards { get; } = [];

    /// <summary>First selected card of a pair, or null if none is selected.</summary>
    public CheckupHearingCard? selectedCard { get; private set; }

    public void DealHand()
    {
        const float HandY = -225;
        foreach (var (i, data) in gameLogic.GetDataForAudioMatches(HandSize).Index())
        {
            Vector2 position = new(GetOffsetFromMiddle(i, HandSize) * (cardSize.X + CardGap), HandY);
            var card = TakeCardFromPool(data.WithDealPosition(position, cardSize));
            card.Tapped += _ => Select(card);
            activeCards.Add(card);
        }
        controller.Restart(ref dealing, DealOneByOne());
    }

    public void HandleTimeOut()
    {
        if (FindHint() is not { } card) return;
        card.Wobble(seconds: .5f, degrees: 25);
        Room.PlayAudio(AudioID.DefaultPrompt);
    }

    public void Dispose()
    {
        dealing?.Stop();
        table.ReturnAll();
    }

    /// <summary>Returns the card that the player should tap next, or null between rounds.</summary>
    CheckupHearingCard? FindHint()
    {
        if (selectedCard is { Type: CardType.Sound } sound) return activeCards.Find(card => card.Value == sound.Value);
        return activeCards.Find(static card => card.Type == CardType.Sound);
    }

    static Vector2 GetSlotPosition(int index) => new(250 * GetOffsetFromMiddle(index, RoundCount), 500);

    static int GetOffsetFromMiddle(int index, int count) => index - count / 2;

    // Deals a card that marks the place for an animal that the player will find.
    void DealSlot(int index) => TakeCardFromPool(gameLogic.TargetData.WithDealPosition(GetSlotPosition(index), slotSize)).Deal();

    CheckupHearingCard TakeCardFromPool(CardData data)
    {
        var card = table.TakeCard<CheckupHearingCard>(data.CardFrontImage, data.DealSize, isFaceUp: true);
        card.InitWithData(data);
        return card;
    }

    IEnumerator<Wait> DealOneByOne()
    {
        foreach (var card in activeCards.ToArray())
        {
            yield return Wait.Seconds(.25f);
            if (card.Type == CardType.Sound) card.DealWithAttentionSignal();
            else card.FunSpin();
        }
    }

    void Select(CheckupHearingCard card)
    {
        if (card == selectedCard) return;
        if (selectedCard is not { } firstCard)
        {
            selectedCard = card;
            return;
        }
        selectedCard = null;
        if (firstCard.Value == card.Value) HandleMatch(firstCard, card);
    }

    void HandleMatch(CheckupHearingCard firstCard, CheckupHearingCard secondCard)
    {
        Room.Cheer();
        firstCard.AnimateMatchingPairs();
        secondCard.AnimateMatchingPairs();
        var animal = secondCard.Type == CardType.Animal ? secondCard : firstCard;
        ClearHand(remainingCard: animal);
        animal.DriftSelectedAnimal(GetSlotPosition(score), slotSize, controller.particles);
        score++;
        if (score < RoundCount) controller.DealHand();
        else controller.Complete();
    }

    void ClearHand(CheckupHearingCard remainingCard)
    {
        foreach (var card in activeCards)
            if (card != remainingCard) card.DriftOffScreen(.75f);
        activeCards.Clear();
    }

    /// <summary>Chooses the cards for each round of the hearing test.</summary>
    sealed class GameLogic(List<CardData> cards)
    {
        readonly List<CardData> AnimalCardModels = cards.FindAll(static card => card.Type == CardType.Animal);
        readonly List<CardData> SoundCardModels = cards.FindAll(static card => card.Type == CardType.Sound);

        public CardData TargetData { get; } = cards.First(static card => card.Type == CardType.Target);

        /// <summary>Returns cards with different random animals, followed by a card with the sound of one of them.</summary>
        /// <param name="cardCount">Number of cards, including the sound card.</param>
        public List<CardData> GetDataForAudioMatches(int cardCount)
        {
            GameRandom.Shuffle(AnimalCardModels);
            var animals = AnimalCardModels[..(cardCount - 1)];
            var answer = GameRandom.Pick(animals).Value;
            return [.. animals, SoundCardModels.First(sound => sound.Value == answer)];
        }
    }
}

using Toybox.Toys.Cards;
using static Mobbi.DoctorDoctor.CheckupHearingCard;
using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Deals two animals and a sound, three times over, and puts each animal that is found into a slot.</summary>
sealed class CheckupHearingMatch : ITimeOutHandler, IDisposable
{
    const int MatchCount = 3;
    const int HandSize = 3;

    static readonly Vector2 cardSize = new(336, 387);
    static readonly Vector2 slotSize = new(200, 230.35715f);

    readonly CheckupHearingController controller;
    readonly CardTable table;
    readonly GameLogic gameLogic;
    Coroutine? dealing;
    int score;

    public CheckupHearingMatch(CheckupHearingController newController, CardTable cardTable, List<CardData> cardData)
    {
        controller = newController;
        table = cardTable;
        gameLogic = new(cardData);
        for (int i = 0; i < MatchCount; i++) Rent(gameLogic.TargetData.WithDealPosition(SlotAt(i), slotSize)).Deal();
    }

    public List<CheckupHearingCard> activeCards { get; } = [];

    /// <summary>The first card of the pair that the child is trying.</summary>
    public CheckupHearingCard? selectedCard { get; private set; }

    public void DealHand()
    {
        foreach (var (i, data) in gameLogic.GetDataForAudioMatches(HandSize).Index())
        {
            var card = Rent(data.WithDealPosition(new((i - 1) * (cardSize.X + 60), -225), cardSize));
            card.Tapped += _ => Select(card);
            activeCards.Add(card);
        }
        controller.Restart(ref dealing, DealOneByOne());
    }

    public void HandleTimeOut()
    {
        var hint = selectedCard is { Type: CardType.Sound } sound
            ? activeCards.Find(card => card.Value == sound.Value) : activeCards.Find(static card => card.Type == CardType.Sound);
        if (hint is null) return;
        hint.Wobble(.5f, 25);
        Room.PlayAudio(AudioID.DefaultPrompt);
    }

    public void Dispose()
    {
        dealing?.Stop();
        table.ReturnAll();
    }

    static Vector2 SlotAt(int index) => new(250 * (index - 1), 500);

    CheckupHearingCard Rent(CardData data)
    {
        var card = table.Rent<CheckupHearingCard>(data.CardFrontImage, data.DealSize, isFaceUp: true);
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
        var first = selectedCard;
        selectedCard = first is null ? card : null;
        if (first is null || first.Value != card.Value) return;
        Room.Cheer();
        first.AnimateMatchingPairs();
        card.AnimateMatchingPairs();
        var animal = card.Type == CardType.Animal ? card : first;
        foreach (var other in activeCards)
            if (other != animal) other.DriftOffScreen(.75f);
        activeCards.Clear();
        animal.DriftSelectedAnimal(SlotAt(score++), slotSize, controller.particles);
        if (score < MatchCount) controller.DealHand();
        else controller.Complete();
    }

    /// <summary>Draws the cards of a hand.</summary>
    sealed class GameLogic(List<CardData> allCardModels)
    {
        readonly List<CardData> AnimalCardModels = allCardModels.FindAll(static card => card.Type == CardType.Animal);
        readonly List<CardData> SoundCardModels = allCardModels.FindAll(static card => card.Type == CardType.Sound);

        public CardData TargetData { get; } = allCardModels.First(static card => card.Type == CardType.Target);

        /// <summary>Different animals, and last the sound of one of them.</summary>
        public List<CardData> GetDataForAudioMatches(int numPairs)
        {
            Chance.Shuffle(AnimalCardModels);
            var animals = AnimalCardModels[..(numPairs - 1)];
            var answer = Chance.Pick(animals).Value;
            return [.. animals, SoundCardModels.First(sound => sound.Value == answer)];
        }
    }
}

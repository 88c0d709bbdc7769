using Toybox.Toys.Cards;
using static Mobbi.Farm.MatchingGameController;

namespace Mobbi.Farm;

/// <summary>Playing card of the matching game, with a picture of an animal. Also plays the sounds for its animations.</summary>
public sealed class Card : PlayingCard
{
    const float GrowTime = .8f;
    const float SilentWobbleTime = 3;

    CardData cardData = null!;

    public enum CardType { Undefined, Sound, Animal, BabyMatch }

    public enum CardAnimal { None, Cow, GreyPony, WhitePony, BrownPony, Pig, Rooster, Hen, FemaleDuck, MaleDuck, Dog, WhiteCat, Lamb, Goat }

    /// <summary>Raised when the player taps the card while it is face down and not moving.</summary>
    public event Action<Card>? OnTap;

    /// <summary>Animal on the card. Two cards match if this value is equal.</summary>
    public CardAnimal Value => cardData.Value;

    public CardType Type => cardData.Type;

    public bool IsDealt { get; private set; }

    static MatchingGameController Controller => MatchingGameController.Instance!;

    public void InitWithData(CardData data)
    {
        IsDealt = false;
        ShowData(data);
    }

    public void SwapData(Card other)
    {
        var ownData = cardData;
        ShowData(other.cardData);
        other.ShowData(ownData);
    }

    void ShowData(CardData data)
    {
        cardData = data;
        Picture = data.CardFrontImage;
    }

    public void Deal()
    {
        IsDealt = true;
        Controller.PlaySFX(AudioId.card_deal);
        DealTo(cardData.DealPosition, onComplete: Controller.ResetTimeout);
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (IsAnimating) return;
        if (!ShowsFront) OnTap?.Invoke(this);
        else if (Type == CardType.Sound) Wobble(cardData.Audio, isSFX: false);
        else Wobble(AudioId.card_tap, isSFX: true);
    }

    public void FlipBackToFront()
    {
        if (Type == CardType.Sound) PlayAnimalSound();
        else Controller.PlaySFX(AudioId.card_flip);
        Flip(toFront: true);
    }

    public void FlipFrontToBack()
    {
        Controller.PlaySFX(AudioId.card_flip);
        Flip(toFront: false);
    }

    public void AnimateMatchingPairs() =>
        Pulse(scale: 1.4f, seconds: GrowTime, delay: .3f, atLargest: () => Controller.PlayVO(AudioId.card_match));

    // Plays the celebration animation of the card, in which its scale pulses. The duration is random, so that each card pulses at its own
    // speed.
    public void AnimateCelebration() =>
        Pulse(scale: 1.1f, seconds: GameRandom.Range(.6f, 1.3f) * 2 * FlipTime, delay: .5f, times: 2);

    /// <summary>Plays a sound and wobbles the card for as long as the sound lasts. Has no effect while the card is moving.</summary>
    /// <param name="soundId">Id of the sound, or None for a silent wobble.</param>
    /// <param name="isSFX">Whether the id refers to a sound effect rather than a voice clip.</param>
    public void Wobble(AudioId soundId, bool isSFX)
    {
        if (IsAnimating || !IsDealt) return;
        float seconds = SilentWobbleTime;
        if (soundId != AudioId.None) seconds = isSFX ? Controller.PlaySFX(soundId) : Controller.PlayVO(soundId);
        Wobble(seconds);
    }

    public void PlayAnimalSound() => Controller.PlayVO(cardData.Audio);

    /// <summary>Describes a card of the matching game: its picture, animal, type and sound.</summary>
    public sealed record CardData(Texture CardFrontImage, CardAnimal Value, CardType Type, AudioId Audio)
    {
        public Vector2 DealPosition { get; private init; }

        public Vector2 DealSize { get; private init; }

        public CardData WithDealPosition(Vector2 position, Vector2 dealSize) => this with { DealPosition = position, DealSize = dealSize };
    }
}

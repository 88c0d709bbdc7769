using Toybox.Toys.Cards;
using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Card of the hearing test: an animal, an animal sound, or an empty slot for a found animal. A tap plays the sound.</summary>
sealed class CheckupHearingCard : PlayingCard, IPointerUp
{
    CardData data = null!;

    public enum CardType { Undefined, Sound, Animal, Target }

    public enum CardAnimal { None, Cat, Horse, Goat, Chicken, Dog, Duck, Pig, Cow, Sheep }

    public CardAnimal Value => data.Value;

    public CardType Type => data.Type;

    /// <summary>Whether the card can be tapped. False until the card has been dealt, and after it has been matched or removed.</summary>
    public bool isTappable { get; private set; }

    public void InitWithData(CardData data)
    {
        this.data = data;
        isTappable = false;
        if (Type == CardType.Target) ShowAsSlot();
    }

    public void Deal()
    {
        Room.ResetTimeout();
        PopIn(data.DealPosition);
    }

    /// <summary>Deals the card, and then draws the player's attention to it with a pulse and a sound.</summary>
    public void DealWithAttentionSignal()
    {
        Deal();
        After(1.15f, () =>
        {
            Room.PlayAudio(AudioID.DefaultPrompt);
            Pulse(scale: 1.35f, seconds: .65f, onComplete: () => isTappable = true);
            Wobble(seconds: .65f, degrees: 25);
        });
    }

    /// <summary>Deals the card by rolling it in from the left.</summary>
    public void FunSpin() => RollIn(data.DealPosition, () => isTappable = true);

    public override void OnPointerClick(PointerEvent pointer)
    {
        Room.ResetTimeout();
        if (!isTappable) return;
        Room.PlayAudio(data.GetAudio());
        Wobble(seconds: .5f, degrees: 25);
        base.OnPointerClick(pointer);
    }

    // Players often drag a card towards the slots instead of tapping it. Such a drag also counts as a tap.
    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        bool wasReleasedOutside = !pointer.IsDown && !pointer.Hovered.Contains(Object);
        if (!wasReleasedOutside) return;
        // A click would follow if the finger has only slipped over the edge, and the card would be tapped twice.
        pointer.CanClick = false;
        OnPointerClick(pointer);
    }

    public void AnimateMatchingPairs()
    {
        isTappable = false;
        Pulse(scale: 1.6f, seconds: 1, delay: .3f);
    }

    public void DriftOffScreen(float duration)
    {
        isTappable = false;
        DriftOff(duration);
    }

    /// <summary>Spins the card of a found animal, turns its picture into a musical note, and then moves the card into a slot.</summary>
    /// <param name="counterPosition">Position of the slot.</param>
    public void DriftSelectedAnimal(Vector2 counterPosition, Vector2 size, ParticleSystem particles) => After(2, () =>
    {
        Room.PlayAudio("item_appear");
        Spin(4, seconds: 1.5f, () => MoveTo(counterPosition, size, seconds: .45f));
        After(.3f, () =>
        {
            particles.Transform.Position = Rect.GetPointInFront(.3f);
            particles.Play();
            Picture = HearingArt.Note;
        });
    });

    public sealed record CardData(Texture? CardFrontImage, CardAnimal Value, CardType Type)
    {
        public Vector2 DealPosition { get; init; }
        public Vector2 DealSize { get; init; }

        /// <summary>Returns the name of the animal's sound, or an empty string for an empty slot.</summary>
        public string GetAudio() => Value == CardAnimal.None ? "" : $"hearingtest_{Value.ToString().ToLowerInvariant()}";
        public CardData WithDealPosition(Vector2 position, Vector2 dealSize) => this with { DealPosition = position, DealSize = dealSize };
    }
}

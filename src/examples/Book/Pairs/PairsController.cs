using Mobbi;
using Toybox.Toys.Cards;

namespace Toybox.Examples;

/// <summary>
/// Two cards are turned at a time, and stay if they are alike. After the last pair confetti flies, and the cards are dealt again.
/// </summary>
public sealed class PairsController : AbstractSceneController<PairsController>
{
    static readonly Vector2 cardSize = new(400, 520), gap = new(60);

    public Toys.Cards.CardTable table = null!;
    public ParticleSystem confetti = null!;
    public List<Sitter> animals = [];

    readonly List<PlayingCard> cards = [], turned = [];

    /// <summary>An animal on a pair of cards.</summary>
    public sealed record Sitter(string Kind, string Voice) : IShared
    {
        public Picture Picture { get; } = new Portrait(Toy.Animal(Kind)).Take();
    }

    public int PairsFound { get; private set; }

    public override void HandleTimeOut()
    {
        cards.Find(static card => !card.ShowsFront)?.Wobble();
        Sound.Play("card_time_out");
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Deal();
    }

    void Deal()
    {
        table.ReturnAll();
        cards.Clear();
        PairsFound = 0;
        foreach (var animal in animals.Concat(animals).OrderBy(static _ => Chance.Share))
        {
            var card = table.Rent<PlayingCard>(animal.Picture, cardSize);
            card.Tapped += _ => Turn(card, animal);
            card.DealTo(Toys.Cards.CardTable.PlaceOf(cards.Count, 2 * animals.Count, animals.Count, cardSize, gap));
            cards.Add(card);
        }
        Sound.Play("card_deal");
    }

    void Turn(PlayingCard card, Sitter animal)
    {
        ResetTimeout();
        if (card.ShowsFront || card.IsTravelling || turned.Count == 2 || turned.Contains(card)) return;
        card.Flip(toFront: true);
        Sound.Play("card_flip");
        turned.Add(card);
        if (turned.Count == 2) Run(Compare(animal));
    }

    // It goes on if the child leaves, unseen and unheard.
    IEnumerator<Wait> Compare(Sitter animal)
    {
        bool areAlike = turned[0].Picture == turned[1].Picture;
        yield return Wait.Seconds(areAlike ? .4f : 1);
        foreach (var card in turned)
            if (areAlike) card.Pulse(1.15f, .5f);
            else card.Flip(toFront: false);
        Sound.Play(areAlike ? animal.Voice : "card_flip");
        turned.Clear();
        if (!areAlike || ++PairsFound < animals.Count) yield break;
        confetti.Play();
        Sound.Play("card_match");
        yield return Wait.Seconds(4);
        Deal();
    }
}

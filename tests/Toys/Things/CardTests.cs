using Toybox.Toys.Cards;

namespace Toybox.Toys.Tests.Things;

public class CardTests
{
    static readonly Vector2 size = new(444, 514);

    readonly PlaySession play = PlaySession.Open<Table>();

    CardTable Cards => play.Find<CardTable>("CardTable");

    [Fact]
    public void Dealt_card_moves_to_its_place()
    {
        var card = Cards.TakeCard<PlayingCard>(ParticleArt.Ring, size);
        bool hadStopped = false;
        card.DealTo(CardTable.GetCardPosition(1, count: 4, columns: 2, size, gap: new(180, 80)), () => hadStopped = !card.IsAnimating);
        play.Wait(.6f);
        Assert.True(hadStopped);
        Assert.Equal(new(312, -297), card.Rect.AnchoredPosition);
    }

    [Fact]
    public void Card_can_be_flipped_and_pulsed_at_the_same_time()
    {
        var card = Cards.TakeCard<PlayingCard>(ParticleArt.Ring, size);
        card.Tapped += tapped =>
        {
            tapped.Flip(toFront: true);
            tapped.Pulse(scale: 1.4f, seconds: .8f, delay: .3f);
        };
        card.DealTo(default);
        play.Wait(.6f).Tap("Card").Wait(.5f);
        Assert.True(card.ShowsFront);
        Assert.True(card.IsAnimating);

        play.Wait(.8f);
        Assert.False(card.IsAnimating);
        Assert.Equal(Vector3.One, card.Transform.LocalScale);
    }

    [Fact]
    public void Returned_card_is_reset_before_it_is_used_again()
    {
        var card = Cards.TakeCard<PlayingCard>(ParticleArt.Ring, size, isFaceUp: true);
        List<string> calls = [];
        card.Tapped += _ => calls.Add("tapped");
        card.RollIn(default, () => calls.Add("rolled in"));
        card.Pulse(scale: 2, seconds: 1);
        play.Wait(.4f);
        Cards.ReturnAll();

        Assert.Same(card, Cards.TakeCard<PlayingCard>(ParticleArt.Glow, size));
        Assert.False(card.IsAnimating);
        Assert.False(card.ShowsFront);

        card.DealTo(default);
        play.Wait(2).Tap("Card");
        Assert.Empty(calls);
        Assert.Equal(Vector3.One, card.Transform.LocalScale);
    }

    [Fact]
    public void Card_that_drifts_off_disappears()
    {
        var card = Cards.TakeCard<PlayingCard>(ParticleArt.Ring, size);
        card.DealTo(default);
        play.Wait(2);
        card.DriftOff();
        play.Wait(1);
        Assert.False(card.Object.IsActive);
    }

    sealed class Table : Scene
    {
        protected override void Build() => Add<CardTable>();
    }
}

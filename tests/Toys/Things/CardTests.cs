using Toybox.Toys.Cards;

namespace Toybox.Toys.Tests.Things;

public class CardTests
{
    static readonly Vector2 size = new(444, 514);

    readonly PlaySession play = PlaySession.Open<Table>();

    CardTable Cards => play.Find<CardTable>("CardTable");

    [Fact]
    public void A_card_is_dealt_to_its_place_and_can_swell_while_it_still_turns()
    {
        var card = Cards.TakeCard<PlayingCard>(ParticleArt.Ring, size);
        bool wasStillWhenDealt = false;
        card.DealTo(CardTable.GetCardPosition(1, count: 4, columns: 2, size, gap: new(180, 80)),
            () => wasStillWhenDealt = !card.IsAnimating);
        card.Tapped += tapped =>
        {
            tapped.Flip(toFront: true);
            tapped.Pulse(1.4f, .8f, delay: .3f);
        };
        play.Wait(.6f);
        Assert.True(wasStillWhenDealt);
        Assert.Equal(new(312, -297), card.Rect.AnchoredPosition);
        play.Tap("Card").Wait(.5f);
        Assert.True(card.ShowsFront && card.IsAnimating);
        play.Wait(.8f);
        Assert.False(card.IsAnimating);
        Assert.Equal(Vector3.One, card.Transform.LocalScale);
    }

    [Fact]
    public void A_card_that_is_taken_away_in_mid_move_comes_back_as_new()
    {
        var card = Cards.TakeCard<PlayingCard>(ParticleArt.Ring, size, isFaceUp: true);
        int calls = 0;
        card.Tapped += _ => calls++;
        card.RollIn(default, () => calls++);
        card.Pulse(2, 1);
        play.Wait(.4f);
        Cards.ReturnAll();

        Assert.Same(card, Cards.TakeCard<PlayingCard>(ParticleArt.Glow, size));
        Assert.False(card.IsAnimating || card.ShowsFront);
        card.DealTo(default);
        play.Wait(2).Tap("Card");
        Assert.Equal(0, calls);
        Assert.Equal(Vector3.One, card.Transform.LocalScale);
        card.DriftOff();
        play.Wait(1);
        Assert.False(card.Object.IsActive);
    }

    sealed class Table : Scene
    {
        protected override void Build() => Add<CardTable>();
    }
}

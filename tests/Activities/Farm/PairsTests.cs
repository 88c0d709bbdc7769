using static Mobbi.Farm.Card;

namespace Mobbi.Farm.Tests;

public sealed class PairsTests
{
    [Fact]
    public void Hands_grow_and_alternate_between_the_types_of_pairs()
    {
        FarmPlay.Open("Pairs");
        var logic = new GameLogic(MatchingGameController.Instance!.allCardData);
        (int Round, int Pairs, int Columns, CardType Partner)[] table =
        [
            (0, 1, 2, CardType.Animal),
            (1, 2, 2, CardType.BabyMatch),
            (2, 2, 2, CardType.Sound),
            (3, 3, 3, CardType.Animal),
            (7, 4, 4, CardType.BabyMatch),
            (11, 5, 5, CardType.Sound),
            (13, 6, 4, CardType.BabyMatch),
            (41, 6, 4, CardType.Sound),
        ];

        foreach (var (round, pairs, columns, partner) in table)
        {
            var hand = logic.GetHand(round);
            var byAnimal = hand.Cards.GroupBy(card => card.Value).ToList();
            Assert.Equal((pairs, columns), (byAnimal.Count, hand.Columns));
            Assert.All(byAnimal, pair => Assert.Equal(new[] { CardType.Animal, partner }.Order(), pair.Select(card => card.Type).Order()));
        }
    }

    [Fact]
    public void The_first_attempt_in_a_hand_never_matches_but_the_second_one_may()
    {
        var play = FarmPlay.Open("Pairs").WaitUntil(() => MatchingGameController.Instance!.Game is not null);
        var game = MatchingGameController.Instance!.Game!;
        game.DealHandInSpecificRound(3);

        var (first, second) = TurnWhatLooksLikeAPair();
        Assert.NotEqual(first.Value, second.Value);
        Assert.All(game.ActiveCards.CountBy(card => card.Value), animal => Assert.Equal(2, animal.Value));

        (first, second) = TurnWhatLooksLikeAPair();
        play.Wait(4);
        Assert.True(first.ShowsFront && second.ShowsFront);

        (Card, Card) TurnWhatLooksLikeAPair()
        {
            play.Wait(4);
            var card = game.ActiveCards[0];
            var partner = game.ActiveCards.Last(other => other.Value == card.Value);
            play.Tap(card).Wait(1).Tap(partner);
            return (card, partner);
        }
    }

    [Fact]
    public void Hearts_of_a_pair_stay_when_the_next_pair_is_found()
    {
        var play = FarmPlay.Open("Pairs");
        var effect = MatchingGameController.Instance!.heartEffectController;

        for (int pair = 0; pair < 2; pair++)
        {
            effect.BeginHeartEffect([default, default]);
            play.Wait(1.5f);
        }

        Assert.Equal(4, effect.hearts.Count(heart => heart.Object.IsActive));
    }

    [Fact]
    public void A_drag_between_the_cards_does_not_change_the_scene()
    {
        var play = FarmPlay.Open("Pairs").WaitUntil(() => MatchingGameController.Instance!.Game is not null).Wait(1);
        float initialValue = TransitionSystem.Instance!.floatTransitionValue;

        play.Touch(new Vector2(.5f, .6f) * Screen.Size).MoveTo(new Vector2(.3f, .6f) * Screen.Size, seconds: .15f);

        Assert.Equal(initialValue, TransitionSystem.Instance.floatTransitionValue);
    }
}

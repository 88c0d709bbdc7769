using Mobbi;
using Mobbi.Farm;
using static Mobbi.Farm.Card;

namespace Toybox.Activities.Tests;

public sealed class PairsTests
{
    [Fact]
    public void Hands_grow_and_their_kinds_take_turns()
    {
        FarmPlay.Open("Pairs");
        var logic = new GameLogic(MatchingGameController.Instance!.allCardData);
        (int Round, int Pairs, int Columns, CardType Partner)[] table =
        [
            (0, 1, 2, CardType.Animal), (1, 2, 2, CardType.BabyMatch), (2, 2, 2, CardType.Sound), (3, 3, 3, CardType.Animal),
            (7, 4, 4, CardType.BabyMatch), (11, 5, 5, CardType.Sound), (13, 6, 4, CardType.BabyMatch), (41, 6, 4, CardType.Sound),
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
    public void The_first_try_of_a_hand_never_matches_and_the_second_may()
    {
        var play = FarmPlay.Open("Pairs").RunUntil(() => MatchingGameController.Instance!.Game is not null);
        var game = MatchingGameController.Instance!.Game!;
        game.DealHandInSpecificRound(3);

        var (first, second) = TurnWhatLooksLikeAPair();
        Assert.NotEqual(first.Value, second.Value);
        Assert.All(game.ActiveCards.CountBy(card => card.Value), animal => Assert.Equal(2, animal.Value));

        (first, second) = TurnWhatLooksLikeAPair();
        play.Run(4);
        Assert.True(first.ShowsFront && second.ShowsFront);

        (Card, Card) TurnWhatLooksLikeAPair()
        {
            play.Run(4);
            var one = game.ActiveCards[0];
            var other = game.ActiveCards.Last(card => card.Value == one.Value);
            play.Tap(one).Run(1).Tap(other);
            return (one, other);
        }
    }

    [Fact]
    public void A_finger_that_slips_between_the_cards_stays_in_the_place()
    {
        var play = FarmPlay.Open("Pairs").RunUntil(() => MatchingGameController.Instance!.Game is not null).Run(1);
        float here = TransitionSystem.Instance!.floatTransitionValue;

        int pointerId = play.Press(new Vector2(.5f, .6f) * Screen.Size);
        play.Move(pointerId, new Vector2(.3f, .6f) * Screen.Size, .15f);

        Assert.Equal(here, TransitionSystem.Instance.floatTransitionValue);
    }
}

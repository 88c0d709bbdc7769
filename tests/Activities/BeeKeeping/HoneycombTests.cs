namespace Mobbi.BeeKeeping.Tests;

public sealed class HoneycombTests
{
    readonly PlaySession play;
    readonly SceneController_PAIR memoryGame;

    public HoneycombTests()
    {
        BeeKeepingSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("BeeKeeping/Honeycomb")).Wait(1.5f);
        memoryGame = SceneController_PAIR.Instance;
    }

    IReadOnlyList<BKCard> Cards => memoryGame.grid.Cards;

    [Fact]
    public void A_drag_beside_the_cards_does_not_change_the_scene()
    {
        var position = new Vector2(.7f, .85f) * Screen.Size;
        play.Touch(position).MoveTo(position - new Vector2(.4f * Screen.Width, 0), seconds: .5f);

        Assert.Equal(0, memoryGame.Object.Scene.SlideOffset);
    }

    [Fact]
    public void No_card_lies_next_to_an_arrow_button()
    {
        memoryGame.grid.UpdateGameBoard(8);
        play.Wait(1);
        foreach (string arrow in new[] { "Left arrow", "Right arrow" })
            Assert.DoesNotContain(Cards, card =>
                Vector2.Distance(Camera.Main!.ToScreen(card.Transform.Position).AsVector2(), play.GetTouchPoint(arrow))
                    < .2f * Screen.Width);
    }

    [Fact]
    public void A_tall_window_has_room_for_fewer_pairs()
    {
        Screen.Resize(600, 1000);
        play.Wait(.1f);
        int pairCount = memoryGame.grid.UpdateGameBoard(8);

        Assert.InRange(pairCount, 1, 7);
        Assert.Equal(2 * pairCount, Cards.Count);
    }

    [Fact]
    public void Leaving_the_scene_closes_an_open_card()
    {
        TurnOver(Cards[0]);
        memoryGame.HandleTransitionAway();
        memoryGame.HandleTransitionIn();
        memoryGame.HandleTransitionInComplete();
        play.Wait(1);
        TurnOver(Cards[0]);

        Assert.False(memoryGame.IsWon);

        TurnOver(Cards[1]);

        Assert.True(memoryGame.IsWon);
    }

    [Fact]
    public void Boards_grow_up_to_eight_pairs_and_have_a_random_size_after_that()
    {
        for (int pairs = 1; pairs <= 8; pairs++)
        {
            Assert.Equal(pairs, memoryGame.PairCount);
            Assert.Equal(pairs, Cards.Select(static card => card.Type).Distinct().Count());
            Assert.All(Cards.Chunk(2), static pair => Assert.Equal(pair[0].Type, pair[1].Type));
            foreach (var card in Cards.ToArray()) TurnOver(card);
            play.Wait(3);
        }

        Assert.InRange(memoryGame.PairCount, 2, 7);
    }

    [Fact]
    public void Two_different_cards_turn_back_and_no_third_card_opens_meanwhile()
    {
        TurnOver(Cards[0]);
        TurnOver(Cards[1]);
        play.Wait(3);
        var first = Cards[0];
        var second = Cards[2];
        var third = Cards[3];
        TurnOver(first);
        TurnOver(second);
        TurnOver(third);

        Assert.True(first.ShowsFront && second.ShowsFront && !third.ShowsFront);

        play.Wait(1.5f);

        Assert.DoesNotContain(Cards, static card => card.ShowsFront);

        TurnOver(third);

        Assert.True(third.ShowsFront);
    }

    void TurnOver(BKCard card) => play.Tap(card.Transform.Position).Wait(.3f);
}

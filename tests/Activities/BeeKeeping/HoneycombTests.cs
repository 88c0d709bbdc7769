namespace Mobbi.BeeKeeping.Tests;

public sealed class HoneycombTests
{
    readonly PlaySession play;
    readonly SceneController_PAIR comb;

    public HoneycombTests()
    {
        BeeKeepingSet.Register();
        play = PlaySession.Open(PlaySet.GetEntryScene("BeeKeeping/Honeycomb")).Wait(1.5f);
        comb = SceneController_PAIR.Instance;
    }

    IReadOnlyList<BKCard> Cards => comb.grid.Cards;

    [Fact]
    public void A_drag_beside_the_cards_does_not_change_the_scene()
    {
        var position = new Vector2(.7f, .85f) * Screen.Size;
        int pointerId = play.Press(position);
        play.Move(pointerId, position - new Vector2(.4f * Screen.Width, 0), seconds: .5f);

        Assert.Equal(0, comb.Object.Scene.SlideOffset);
    }

    [Fact]
    public void No_card_lies_next_to_an_arrow_button()
    {
        comb.grid.UpdateGameBoard(8);
        play.Wait(1);
        foreach (string arrow in new[] { "Left arrow", "Right arrow" })
            Assert.DoesNotContain(Cards, card =>
                Vector2.Distance(Camera.Main!.ToScreen(card.Transform.Position).AsVector2(), play.GetTouchPoint(arrow))
                    < .2f * Screen.Width);
    }

    [Fact]
    public void Leaving_the_scene_closes_an_open_card()
    {
        Turn(Cards[0]);
        comb.HandleTransitionAway();
        comb.HandleTransitionIn();
        comb.HandleTransitionInComplete();
        play.Wait(1);
        Turn(Cards[0]);

        Assert.False(comb.IsWon);

        Turn(Cards[1]);

        Assert.True(comb.IsWon);
    }

    [Fact]
    public void Boards_grow_up_to_eight_pairs_and_have_a_random_size_after_that()
    {
        for (int pairs = 1; pairs <= 8; pairs++)
        {
            Assert.Equal(pairs, comb.PairCount);
            Assert.Equal(pairs, Cards.Select(static card => card.Type).Distinct().Count());
            Assert.All(Cards.Chunk(2), static pair => Assert.Equal(pair[0].Type, pair[1].Type));
            foreach (var card in Cards.ToArray()) Turn(card);
            play.Wait(3);
        }

        Assert.InRange(comb.PairCount, 2, 7);
    }

    [Fact]
    public void Two_different_cards_turn_back_and_no_third_card_opens_meanwhile()
    {
        Turn(Cards[0]);
        Turn(Cards[1]);
        play.Wait(3);
        var first = Cards[0];
        var second = Cards[2];
        var third = Cards[3];
        Turn(first);
        Turn(second);
        Turn(third);

        Assert.True(first.ShowsFront && second.ShowsFront && !third.ShowsFront);

        play.Wait(1.5f);

        Assert.DoesNotContain(Cards, static card => card.ShowsFront);

        Turn(third);

        Assert.True(third.ShowsFront);
    }

    void Turn(BKCard card) => play.Tap(Camera.Main!.ToScreen(card.Transform.Position).AsVector2()).Wait(.3f);
}

namespace Mobbi.BeeKeeping.Tests;

public sealed class HoneycombTests
{
    readonly PlaySession play;
    readonly SceneController_PAIR comb;

    public HoneycombTests()
    {
        BeeKeepingSet.Register();
        play = PlaySession.Open(PlaySet.EntrySceneFor("BeeKeeping/Honeycomb")).Run(1.5f);
        comb = SceneController_PAIR.Instance;
    }

    IReadOnlyList<BKCard> Cards => comb.grid.Cards;

    [Fact]
    public void A_finger_that_misses_a_card_does_not_turn_the_page()
    {
        var position = new Vector2(.7f, .85f) * Screen.Size;
        int pointerId = play.Press(position);
        play.Move(pointerId, position - new Vector2(.4f * Screen.Width, 0), .5f);
        Assert.Equal(0, comb.Object.Scene.SlideOffset);
    }

    [Fact]
    public void No_card_lies_right_beside_an_arrow()
    {
        comb.grid.UpdateGameBoard(8);
        play.Run(1);
        foreach (string arrow in new[] { "Left arrow", "Right arrow" })
            Assert.DoesNotContain(Cards, card =>
                Vector2.Distance(Camera.Main!.ToScreen(card.Transform.Position).AsVector2(), play.TouchPointOf(arrow))
                    < .2f * Screen.Width);
    }

    [Fact]
    public void A_card_that_was_turned_before_leaving_is_forgotten()
    {
        Turn(Cards[0]);
        comb.HandleTransitionAway();
        comb.HandleTransitionIn();
        comb.HandleTransitionInComplete();
        play.Run(1);
        Turn(Cards[0]);
        Assert.False(comb.IsWon);
        Turn(Cards[1]);
        Assert.True(comb.IsWon);
    }

    [Fact]
    public void Boards_grow_up_to_eight_pairs_and_then_come_by_chance()
    {
        for (int pairs = 1; pairs <= 8; pairs++)
        {
            Assert.Equal(pairs, comb.PairCount);
            Assert.Equal(pairs, Cards.Select(static card => card.Type).Distinct().Count());
            Assert.All(Cards.Chunk(2), static pair => Assert.Equal(pair[0].Type, pair[1].Type));
            foreach (var card in Cards.ToArray()) Turn(card);
            play.Run(3);
        }
        Assert.InRange(comb.PairCount, 2, 7);
    }

    [Fact]
    public void Two_that_differ_turn_back_and_others_only_bounce_meanwhile()
    {
        Turn(Cards[0]);
        Turn(Cards[1]);
        play.Run(3);
        var one = Cards[0];
        var other = Cards[2];
        var third = Cards[3];
        Turn(one);
        Turn(other);
        Turn(third);
        Assert.True(one.ShowsFront && other.ShowsFront && !third.ShowsFront);
        play.Run(1.5f);
        Assert.DoesNotContain(Cards, static card => card.ShowsFront);
        Turn(third);
        Assert.True(third.ShowsFront);
    }

    void Turn(BKCard card) => play.Tap(Camera.Main!.ToScreen(card.Transform.Position).AsVector2()).Run(.3f);
}

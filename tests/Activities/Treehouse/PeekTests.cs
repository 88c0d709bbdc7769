namespace Mobbi.Treehouse.Tests;

public sealed class PeekTests
{
    readonly PlaySession play;
    readonly Controller_PEEK game;

    public PeekTests()
    {
        TreehouseSet.Register();
        play = PlaySession.Open(PlaySet.EntrySceneFor("Treehouse/Peek")).Run(1);
        game = Controller_PEEK.Instance;
        play.RunUntil(() => game.TapActive).Run(3.5f);
    }

    [Fact]
    public void All_found_in_one_go_are_one_bingo()
    {
        TapAll(isRight: true);
        play.RunUntil(() => game.bingoCard.IsFull, 5).RunUntil(() => !game.bingoCard.IsFull, 15);
        var next = Card();
        play.Run(8);
        Assert.Equal(next, Card());
        Assert.True(game.TapActive);
    }

    [Fact]
    public void Three_quick_misses_shuffle_once_and_whoever_searches_is_never_hidden()
    {
        var card = Card();
        TapAll(isRight: false);
        play.RunUntil(() => !game.TapActive, 5).RunUntil(() => game.TapActive, 12);
        var places = game.bingoItems.Select(static item => item.ID).ToList();
        play.Run(7);
        Assert.Equal(places, game.bingoItems.Select(static item => item.ID));
        Assert.Equal(card, Card());
        Assert.DoesNotContain(game.searcher!.Name, game.bingoItems.Select(static item => item.Value!.Name));
    }

    [Fact]
    public void Those_who_have_traded_windows_are_seen_however_soon_the_child_taps_again()
    {
        TapAll(isRight: false);
        play.RunUntil(() => !game.TapActive, 5).RunUntil(() => game.TapActive, 12).Run(.5f);
        TapAll(isRight: true);
        play.Run(1);
        Assert.All(game.bingoItems, static item => Assert.True(item.flap.IsOpen));
    }

    List<int> Card() => [.. game.bingoCard.bingoSquares.Select(static square => square.ItemID)];

    void TapAll(bool isRight)
    {
        foreach (var item in game.bingoItems.Where(item => game.bingoCard.IsOnCard(item.ID) == isRight))
            play.Tap(Camera.For(item).ToScreen(item.Transform.Position).AsVector2());
    }
}

namespace Mobbi.Treehouse.Tests;

public sealed class PeekTests
{
    readonly PlaySession play;
    readonly Controller_PEEK game;

    public PeekTests()
    {
        TreehouseSet.Register();
        play = PlaySession.Open(PlaySet.GetEntryScene("Treehouse/Peek")).Wait(1);
        game = Controller_PEEK.Instance;
        play.WaitUntil(() => game.TapActive).Wait(3.5f);
    }

    [Fact]
    public void Finding_all_figures_at_once_completes_the_card_only_once()
    {
        TapAll(isOnCard: true);
        play.WaitUntil(() => game.bingoCard.IsFull, atMost: 5).WaitUntil(() => !game.bingoCard.IsFull, atMost: 15);
        var nextCard = Card();
        play.Wait(8);
        Assert.Equal(nextCard, Card());
        Assert.True(game.TapActive);
    }

    [Fact]
    public void Three_quick_misses_shuffle_once_and_the_searcher_is_never_hidden()
    {
        var card = Card();
        TapAll(isOnCard: false);
        play.WaitUntil(() => !game.TapActive, atMost: 5).WaitUntil(() => game.TapActive, atMost: 12);
        var hiddenIds = game.bingoItems.Select(static item => item.ID).ToList();
        play.Wait(7);
        Assert.Equal(hiddenIds, game.bingoItems.Select(static item => item.ID));
        Assert.Equal(card, Card());
        Assert.DoesNotContain(game.searcher!.Name, game.bingoItems.Select(static item => item.Value!.Name));
    }

    [Fact]
    public void Windows_open_at_a_tap_right_after_a_shuffle()
    {
        TapAll(isOnCard: false);
        play.WaitUntil(() => !game.TapActive, atMost: 5).WaitUntil(() => game.TapActive, atMost: 12).Wait(.5f);
        TapAll(isOnCard: true);
        play.Wait(1);
        Assert.All(game.bingoItems, static item => Assert.True(item.flap.IsOpen));
    }

    List<int> Card() => [.. game.bingoCard.bingoSquares.Select(static square => square.ItemID)];

    void TapAll(bool isOnCard)
    {
        foreach (var item in game.bingoItems.Where(item => game.bingoCard.IsOnCard(item.ID) == isOnCard))
            play.Tap(Camera.GetCameraOf(item).ToScreen(item.Transform.Position).AsVector2());
    }
}

namespace Mobbi.Treehouse.Tests;

public sealed class PeekTests
{
    readonly PlaySession play;
    readonly Controller_PEEK game;

    public PeekTests()
    {
        TreehouseSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("Treehouse/Peek")).Wait(1);
        game = Controller_PEEK.Instance;
        play.WaitUntil(() => game.TapActive).Wait(3.5f);
    }

    [Fact]
    public void Finding_all_figures_at_once_completes_the_card_only_once()
    {
        TapWindows(areOnCard: true);
        play.WaitUntil(() => game.bingoCard.IsFull, timeout: 5).WaitUntil(() => !game.bingoCard.IsFull, timeout: 15);
        var nextCard = GetCardIds();

        play.Wait(8);

        Assert.Equal(nextCard, GetCardIds());
        Assert.True(game.TapActive);
    }

    [Fact]
    public void Three_quick_misses_shuffle_once_and_the_searcher_is_never_hidden()
    {
        var card = GetCardIds();
        MissThreeTimes();
        var hiddenIds = game.bingoItems.Select(static item => item.ID).ToList();

        play.Wait(7);

        Assert.Equal(hiddenIds, game.bingoItems.Select(static item => item.ID));
        Assert.Equal(card, GetCardIds());
        Assert.DoesNotContain(game.searcher!.Name, game.bingoItems.Select(static item => item.Value!.Name));
    }

    [Fact]
    public void Repeated_taps_on_a_wrong_window_count_as_one_answer()
    {
        var window = game.bingoItems.First(item => !game.bingoCard.IsOnCard(item.ID));

        for (int tap = 0; tap < 20; tap++) play.Tap(window.Transform.Position).Wait(.1f);

        Assert.True(game.TapActive);
    }

    [Fact]
    public void Windows_open_at_a_tap_right_after_a_shuffle()
    {
        MissThreeTimes();
        play.Wait(.5f);

        TapWindows(areOnCard: true);
        play.Wait(1);

        Assert.All(game.bingoItems, static item => Assert.True(item.flap.IsOpen));
    }

    List<int> GetCardIds() => [.. game.bingoCard.bingoSquares.Select(static square => square.ItemID)];

    /// <summary>
    /// Gives three wrong answers, by tapping every window whose contents are not on the bingo card. Waits until the hidden figures, animals
    /// and objects have swapped windows.
    /// </summary>
    void MissThreeTimes()
    {
        TapWindows(areOnCard: false);
        play.WaitUntil(() => !game.TapActive, timeout: 5).WaitUntil(() => game.TapActive, timeout: 12);
    }

    /// <summary>Taps all right or all wrong windows.</summary>
    /// <param name="areOnCard">True to tap the windows whose contents are on the bingo card, false to tap the others.</param>
    void TapWindows(bool areOnCard)
    {
        foreach (var item in game.bingoItems.Where(item => game.bingoCard.IsOnCard(item.ID) == areOnCard))
            play.Tap(Camera.GetCameraOf(item).ToScreen(item.Transform.Position).AsVector2());
    }
}

namespace Mobbi.Treehouse.Tests;

/// <summary>
/// Automated playthrough of the hide-and-seek game: opens wrong windows until the hidden characters swap windows, and then finds everything
/// on the bingo card.
/// </summary>
sealed class PeekPlaythrough() : Playthrough("Treehouse/Peek")
{
    Controller_PEEK game = null!;

    protected override void Play()
    {
        game = Require<Controller_PEEK>();
        var hasShuffled = ListenFor(Audio_Treehouse.SFX.th_peek_mischief);
        var hasCheered = ListenFor(Audio_Treehouse.SFX.mf_kids_cheer);
        WaitUntil("all windows are open", () => game.TapActive);
        Wait(1);
        TakeScreenshot("Who hides where?");
        RepeatUntil("three misses", () => hasShuffled() || hasCheered(), () => OpenWindow(isOnCard: false));
        WaitUntil("they show themselves again", () => game.TapActive);
        Wait(1.2f);
        TakeScreenshot("They have traded places");
        RepeatUntil("all are found", hasCheered, () => OpenWindow(isOnCard: true));
        Wait(.8f);
        TakeScreenshot("Bingo");
        WaitForReward("there is another card", () => !game.bingoCard.bingoSquares.Exists(static square => square.IsDabbed));
    }

    void OpenWindow(bool isOnCard)
    {
        var card = game.bingoCard;
        var windows = game.bingoItems.FindAll(item =>
            !item.IsChosen && !card.IsFound(item) && card.IsOnCard(item.ID) == isOnCard && !item.flap.IsOpen);
        if (!game.TapActive || windows.Count == 0)
        {
            Wait(.5f);
            return;
        }
        Tap(PickRandom(windows));
        Wait(1.2f);
        TakeScreenshot(isOnCard ? "There you are" : "No, that is somebody else");
        Wait(.6f);
    }
}

namespace Mobbi.Treehouse.Tests;

/// <summary>Misses three times, remembers who was where, and finds all who are on the card.</summary>
sealed class PeekRound() : Round("Treehouse/Peek")
{
    Controller_PEEK game = null!;

    protected override void Play()
    {
        game = Require<Controller_PEEK>();
        var mischief = ListenFor(Audio_Treehouse.SFX.th_peek_mischief);
        var cheered = ListenFor(Audio_Treehouse.SFX.mf_kids_cheer);
        WaitUntil("all windows are open", () => game.TapActive);
        Wait(1);
        Show("Who hides where?");
        Until("three misses", () => mischief() || cheered(), () => Choose(isRight: false));
        WaitUntil("they show themselves again", () => game.TapActive);
        Wait(1.2f);
        Show("They have traded places");
        Until("all are found", cheered, () => Choose(isRight: true));
        Wait(.8f);
        Show("Bingo");
        Reward("there is another card", () => !game.bingoCard.bingoSquares.Exists(static square => square.Dabbed));
    }

    void Choose(bool isRight)
    {
        var card = game.bingoCard;
        var windows = game.bingoItems.FindAll(item =>
            !item.IsChosen && !card.IsFound(item) && card.IsOnCard(item.ID) == isRight && !item.flap.IsOpen);
        if (!game.TapActive || windows.Count == 0)
        {
            Wait(.5f);
            return;
        }
        Tap(AnyOf(windows));
        Wait(1.2f);
        Show(isRight ? "There you are" : "No, that is somebody else");
        Wait(.6f);
    }
}

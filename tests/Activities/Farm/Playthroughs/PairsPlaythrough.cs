using Mobbi.Farm;

namespace Toybox.Activities.Tests;

/// <summary>
/// Automated playthrough of the memory game: finds all pairs of two deals. The second deal has baby animals or animal sounds.
/// </summary>
sealed class PairsPlaythrough() : Playthrough("Farm/Pairs")
{
    MatchingGameController table = null!;

    MatchingGame Game => table.Game!;

    bool IsWon => Game.SelectedCards.Count == 0 && Game.ActiveCards.All(card => card.ShowsFront);

    protected override void Play()
    {
        table = Require<MatchingGameController>();
        for (int hands = 0; hands < 2; hands++)
        {
            WaitUntil("a hand is dealt", () => table.Game is not null && !IsWon);
            int hand = Game.Round;
            RepeatUntil("all pairs are found", () => IsWon, TurnCard);
            Wait(1.4f);
            TakeScreenshot("Confetti");
            WaitForReward("the next hand is dealt", () => Game.Round > hand);
        }
    }

    void TurnCard()
    {
        var open = Game.SelectedCards.FirstOrDefault();
        var next = Game.ActiveCards.FirstOrDefault(card => !card.ShowsFront && (open is null || card.Value == open.Value));
        if (!Game.IsAcceptingTaps || next is null || !CanTouch(next)) return;
        Tap(next);
        Wait(.3f);
        if (open is not null) TakeScreenshot(open.Value == next.Value ? "A pair" : "No pair");
        if (FindAll<HeartEffect>().Count == 0 || PickRandom(false, true)) return;
        Wait(.8f);
        if (FindAll<HeartEffect>().Find(heart => CanTouch(heart)) is { } heart) Tap(heart);
    }
}

namespace Mobbi.Farm.Tests;

/// <summary>
/// Automated playthrough of the memory game: finds all pairs in two rounds. The second round features baby animals or animal sounds.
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
        var openCard = Game.SelectedCards.FirstOrDefault();
        var nextCard = Game.ActiveCards.FirstOrDefault(card => !card.ShowsFront && (openCard is null || card.Value == openCard.Value));
        if (!Game.IsAcceptingTaps || nextCard is null || !CanTouch(nextCard)) return;
        Tap(nextCard);
        Wait(.3f);
        if (openCard is not null) TakeScreenshot(openCard.Value == nextCard.Value ? "A pair" : "No pair");
        TapHeartSometimes();
    }

    // Taps one of the hearts that appear for a baby animal and its mother.
    void TapHeartSometimes()
    {
        if (FindAll<HeartEffect>().Count == 0 || PickRandom(false, true)) return;
        Wait(.8f);
        if (FindAll<HeartEffect>().Find(heart => CanTouch(heart)) is { } heart) Tap(heart);
    }
}

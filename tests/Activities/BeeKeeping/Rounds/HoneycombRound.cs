namespace Mobbi.BeeKeeping.Tests;

/// <summary>
/// Automated playthrough of the memory game on the honeycomb: turns cards, remembers their pictures, and finds all pairs.
/// </summary>
sealed class HoneycombRound() : Round("BeeKeeping/Honeycomb")
{
    SceneController_PAIR comb = null!;

    protected override Dictionary<string, string> SpentOnPurpose => new() { ["Card"] = "lies open until its twin is found" };

    protected override void Play()
    {
        comb = Require<SceneController_PAIR>();
        var cheer = ListenFor(SFX.beee_pairs_cheer_celebration);
        do Clear();
        while (comb.PairCount < 3);
        Reward("they cheer", cheer);
        WaitUntil("there is another board", () => !comb.IsWon);
    }

    void Clear()
    {
        WaitUntil("there is a board", () => comb.grid.Cards.Count > 0 && !comb.IsWon);
        Wait(.4f);
        Show(comb.PairCount == 1 ? "What is under the lids?" : $"{comb.PairCount} pairs");
        HashSet<BKCard> known = [];
        Until("all pairs are found", () => comb.IsWon, () =>
        {
            var closed = comb.grid.Cards.Where(card => !card.ShowsFront && CanTouch(card)).ToList();
            if (closed.Count == 0) return;
            var open = comb.grid.Cards.FirstOrDefault(card => card.IsFaceUp
                && comb.grid.Cards.Any(other => other != card && other.Type == card.Type && !other.ShowsFront));
            var wanted = open is null
                ? closed.Find(card => known.Contains(card) && known.Any(other => other != card && other.Type == card.Type))
                : closed.Find(card => card.Type == open.Type && known.Contains(card));
            var next = wanted ?? AnyOf(closed);
            known.Add(next);
            Tap(next);
            Wait(open is null ? .4f : 1.1f);
            Show(next.ShowsFront ? "There it is" : "Where was that?");
        });
        Wait(.5f);
        Show("All found");
    }
}

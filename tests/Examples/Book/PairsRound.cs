/*
 * Plays the pairs page card by card until each animal is found, then expects confetti.
 */
using Toybox.Toys.Cards;

namespace Toybox.Examples.Tests;

sealed class PairsRound() : BookRound("Pairs")
{
    protected override void Play()
    {
        var game = The<PairsController>();
        WaitUntil("cards are dealt", () => game.PairsFound < game.animals.Count);
        Until("all pairs are found", () => game.PairsFound == game.animals.Count, () =>
        {
            var cards = All<PlayingCard>();
            var hidden = cards.FindAll(static card => !card.ShowsFront);
            // Skips this turn while a card travels or none is hidden.
            if (hidden.Count == 0 || cards.Exists(static card => card.IsTravelling)) return;
            // A hidden partner of an open card goes first; otherwise any hidden card is turned.
            Tap(hidden.Find(card => cards.Exists(open => open.ShowsFront && open.Picture == card.Picture)) ?? AnyOf(hidden));
            Wait(.5f);
        });
        Wait(.6f);
        Reward("confetti flies before the cards", () => game.confetti.IsVisible && game.confetti.Count > 0);
    }
}

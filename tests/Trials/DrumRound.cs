namespace Toybox.Rounds.Tests;

/// <summary>Automated playthrough of the <see cref="DrumGame"/>.</summary>
sealed class DrumRound() : Round("Band/Drum")
{
    protected override void Play()
    {
        var game = Require<DrumGame>();
        var cheered = ListenFor("fanfare");
        Until("the drum is wound up", () => game.IsWound, () => Hold(game.drum, 4));
        Until("the third roll is over", cheered, () =>
        {
            WaitUntil("the drum is still", () => !game.IsRolling);
            if (!cheered()) Tap(game.drum);
        });
        Reward("the drummer is cheered", cheered);
    }
}

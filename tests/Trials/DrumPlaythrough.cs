namespace Toybox.Playthroughs.Tests;

/// <summary>Automated playthrough of the <see cref="DrumGame"/>: taps the drum until the fanfare sounds.</summary>
sealed class DrumPlaythrough() : Playthrough("Band/Drum")
{
    protected override void Play()
    {
        var game = Require<DrumGame>();
        var cheered = ListenFor("fanfare");
        RepeatUntil("the drum is wound up", () => game.IsWound, () => Hold(game.drum, seconds: 4));
        RepeatUntil("the third roll is over", cheered, () =>
        {
            WaitUntil("the drum is still", () => !game.IsRolling);
            if (!cheered()) Tap(game.drum);
        });
        WaitForReward("the drummer is cheered", cheered);
    }
}

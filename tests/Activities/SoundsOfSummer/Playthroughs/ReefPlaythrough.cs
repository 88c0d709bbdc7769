namespace Mobbi.SoundsOfSummer.Tests;

/// <summary>
/// Automated playthrough of the reef: taps the sea creatures in the order in which they sang, until the treasure chest opens.
/// </summary>
sealed class ReefPlaythrough() : Playthrough("SoundsOfSummer/Reef")
{
    protected override void Play()
    {
        var reef = Require<SceneController_UNDE>();
        var song = reef.sequenceManager;
        var opened = Watch(() => reef.treasureChest.IsOpen);
        Wait(1.5f);
        TakeScreenshot("They sing");
        RepeatUntil("the chest opens", opened, () =>
        {
            if (song.NextCreature is { } next)
            {
                Tap(next);
                Wait(.3f);
                TakeScreenshot("I sing too");
            }
            else Wait(.2f);
        }, timeout: 240);
        Wait(1);
        TakeScreenshot("The chest opens");
        WaitForReward("and the next song begins", () => song.NextCreature is not null);
    }
}

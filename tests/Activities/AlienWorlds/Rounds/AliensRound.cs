namespace Mobbi.SpaceShuttle.Tests;

sealed class AliensRound() : Round("AlienWorlds/Aliens")
{
    protected override void Play()
    {
        var aliens = Require<MoleManager>();
        var redSeen = Watch(() => aliens.isFastModeActive);
        var party = ListenFor("rem_kids_cheer");
        Mole? NextOut(bool red) => aliens.activeMoles.Find(alien => alien.IsOut && alien.isTemporarilyRed == red && CanTouch(alien.alien));
        Until("somebody looks out", () => NextOut(red: false) is not null, () => Wait(.1f));
        Wait(.3f);
        Show("Who is that?");
        Until("a red one is caught", redSeen, () =>
        {
            if (NextOut(red: true) is { } quick) Tap(quick.alien);
            else Wait(.1f);
        });
        Wait(1.6f);
        Show("Caught the red one: now all are red!");
        Until("the frenzy is over", () => !aliens.isFastModeActive, () =>
        {
            if (NextOut(red: true) is { } next) Tap(next.alien);
            Wait(.2f);
        });
        int next = aliens.Score < 10 ? 10 : aliens.Score < 30 ? 30 : aliens.Score < 45 ? 45 : 60;
        Until($"{next} have been tapped", () => aliens.Score >= next || aliens.Score == 0 && next == 60, () =>
        {
            if (NextOut(red: false) is not { } mole)
            {
                Wait(.1f);
                return;
            }
            Tap(mole.alien);
            if (aliens.Score == next / 2) Show("Boo!");
        });
        Reward("everybody cheers", party);
        Wait(.6f);
        Show("Hurray!");
    }
}

namespace Mobbi.SpaceShuttle.Tests;

/// <summary>Automated playthrough of the alien game: taps the aliens that look out of their holes until all of them cheer.</summary>
sealed class AliensRound() : Round("AlienWorlds/Aliens")
{
    protected override void Play()
    {
        var aliens = Require<MoleManager>();
        var redSeen = Watch(() => aliens.isFastModeActive);
        var party = ListenFor("rem_kids_cheer");
        Mole? FindAlien(bool red) =>
            aliens.activeMoles.Find(alien => alien.IsOut && alien.isTemporarilyRed == red && CanTouch(alien.alien));
        Until("somebody looks out", () => FindAlien(red: false) is not null, () => Wait(.1f));
        Wait(.3f);
        Show("Who is that?");
        Until("a red one is caught", redSeen, () =>
        {
            if (FindAlien(red: true) is { } quick) Tap(quick.alien);
            else Wait(.1f);
        });
        Wait(1.6f);
        Show("Caught the red one: now all are red!");
        Until("the frenzy is over", () => !aliens.isFastModeActive, () =>
        {
            if (FindAlien(red: true) is { } next) Tap(next.alien);
            Wait(.2f);
        });
        const int lastGoal = 60;
        int goal = new[] { 10, 30, 45 }.FirstOrDefault(score => aliens.Score < score, lastGoal);
        Until($"{goal} have been tapped", () => aliens.Score >= goal || aliens.Score == 0 && goal == lastGoal, () =>
        {
            if (FindAlien(red: false) is not { } mole)
            {
                Wait(.1f);
                return;
            }
            Tap(mole.alien);
            if (aliens.Score == goal / 2) Show("Boo!");
        });
        Reward("everybody cheers", party);
        Wait(.6f);
        Show("Hurray!");
    }
}

namespace Mobbi.SpaceShuttle.Tests;

/// <summary>
/// Automated playthrough of the whack-a-mole game with aliens: taps aliens that pop out of their holes, until all of them cheer.
/// </summary>
sealed class AliensPlaythrough() : Playthrough("AlienWorlds/Aliens")
{
    const int LastGoal = 60;

    MoleManager aliens = null!;

    protected override void Play()
    {
        aliens = Require<MoleManager>();
        var hasFastModeStarted = Watch(() => aliens.isFastModeActive);
        var hasCheered = ListenFor("rem_kids_cheer");
        RepeatUntil("somebody looks out", () => FindMole(isRed: false) is not null, () => Wait(.1f));
        Wait(.3f);
        TakeScreenshot("Who is that?");
        RepeatUntil("a red one is caught", hasFastModeStarted, TapRedAlien);
        Wait(1.6f);
        TakeScreenshot("Caught the red one: now all are red!");
        RepeatUntil("the frenzy is over", () => !aliens.isFastModeActive, TapInFastMode);
        TapUntilNextGoal();
        WaitForReward("everybody cheers", hasCheered);
        Wait(.6f);
        TakeScreenshot("Hurray!");
    }

    /// <summary>Returns a tappable alien that has popped out of its hole, or null if there is none.</summary>
    /// <param name="isRed">True to find a temporarily red alien, false to find a normal one.</param>
    Mole? FindMole(bool isRed) =>
        aliens.activeMoles.Find(mole => mole.IsOut && mole.isTemporarilyRed == isRed && CanTouch(mole.alien));

    void TapRedAlien()
    {
        if (FindMole(isRed: true) is { } redMole) Tap(redMole.alien);
        else Wait(.1f);
    }

    void TapInFastMode()
    {
        if (FindMole(isRed: true) is { } redMole) Tap(redMole.alien);
        Wait(.2f);
    }

    /// <summary>Taps aliens until the score reaches the next goal and the astronauts cheer.</summary>
    void TapUntilNextGoal()
    {
        int goal = new[] { 10, 30, 45 }.FirstOrDefault(score => aliens.Score < score, LastGoal);
        RepeatUntil($"{goal} have been tapped", HasReachedGoal, () =>
        {
            if (FindMole(isRed: false) is not { } mole)
            {
                Wait(.1f);
                return;
            }
            Tap(mole.alien);
            if (aliens.Score == goal / 2) TakeScreenshot("Boo!");
        });

        // Whether the score has reached the goal. After the last goal, the score restarts at 0.
        bool HasReachedGoal() => aliens.Score >= goal || aliens.Score == 0 && goal == LastGoal;
    }
}

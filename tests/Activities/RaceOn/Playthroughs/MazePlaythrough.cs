namespace Mobbi.RacingCars.Tests;

/// <summary>Automated playthrough of the race track maze.</summary>
sealed class MazePlaythrough() : AbstractMazePlaythrough<MazeController_FTFL>("RaceOn/Maze")
{
    protected override void Play()
    {
        bool isFirst = !MazeController_FTFL.HasOnboarded;
        base.Play();
        // The first maze is a tutorial with a straight corridor, so a real maze follows.
        if (isFirst) base.Play();
    }
}

namespace Mobbi.RacingCars.Tests;

/// <summary>Automated playthrough of the race track maze: drives a vehicle to the goal with the arrow buttons, drags and taps.</summary>
sealed class MazePlaythrough() : AbstractMazePlaythrough<MazeController_FTFL>("RaceOn/Maze")
{
    protected override void Play()
    {
        bool isFirst = !MazeController_FTFL.HasOnboarded;
        base.Play();
        // The first maze is only a tutorial with a straight corridor, so a second maze is played.
        if (isFirst) base.Play();
    }
}

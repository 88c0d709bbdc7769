namespace Mobbi.RacingCars.Tests;

sealed class MazeRound() : AbstractMazeRound<MazeController_FTFL>("RaceOn/Maze")
{
    protected override void Play()
    {
        bool isFirst = !MazeController_FTFL.HasOnboarded;
        base.Play();
        // The first maze is a straight corridor for learning, so a real maze follows.
        if (isFirst) base.Play();
    }
}

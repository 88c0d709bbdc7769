namespace Mobbi.RacingCars.Tests;

sealed class MazeRound() : AbstractMazeRound<MazeController_FTFL>("RaceOn/Maze")
{
    protected override void Play()
    {
        bool isFirst = !MazeController_FTFL.HasOnboarded;
        base.Play();
        // That was a corridor to learn on; only the next maze has turns.
        if (isFirst) base.Play();
    }
}

namespace Mobbi.Cars.Tests;

sealed class CarMazeRound() : AbstractMazeRound<CarMazeController>("Cars/Maze")
{
    protected override void Play()
    {
        bool isFirst = !CarMazeController.HasOnboarded;
        base.Play();
        // That was a corridor to learn on; only the next maze has turns.
        if (isFirst) base.Play();
    }
}

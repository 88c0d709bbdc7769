namespace Mobbi.Cars.Tests;

sealed class CarMazeRound() : AbstractMazeRound<CarMazeController>("Cars/Maze")
{
    protected override void Play()
    {
        bool isFirst = !CarMazeController.HasOnboarded;
        base.Play();
        // The first maze is a straight corridor for learning, so a real maze follows.
        if (isFirst) base.Play();
    }
}

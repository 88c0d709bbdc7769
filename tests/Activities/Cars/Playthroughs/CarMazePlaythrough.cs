namespace Mobbi.Cars.Tests;

/// <summary>Automated playthrough of the car maze.</summary>
sealed class CarMazePlaythrough() : AbstractMazePlaythrough<CarMazeController>("Cars/Maze")
{
    protected override void Play()
    {
        bool isFirst = !CarMazeController.HasOnboarded;
        base.Play();
        // The first maze is a tutorial with a straight corridor, so a real maze follows.
        if (isFirst) base.Play();
    }
}

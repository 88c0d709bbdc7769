namespace Mobbi.Cars.Tests;

/// <summary>Automated playthrough of the car maze: drives a car to the goal with the arrow buttons, drags and taps.</summary>
sealed class CarMazePlaythrough() : AbstractMazePlaythrough<CarMazeController>("Cars/Maze")
{
    protected override void Play()
    {
        bool isFirst = !CarMazeController.HasOnboarded;
        base.Play();
        // The first maze is only a tutorial with a straight corridor, so a second maze is played.
        if (isFirst) base.Play();
    }
}

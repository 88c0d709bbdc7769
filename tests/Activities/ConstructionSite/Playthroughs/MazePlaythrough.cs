namespace Mobbi.ConstructionSite.Tests;

/// <summary>
/// Automated playthrough of the construction site maze: drives a vehicle to the goal with the arrow buttons, drags and taps.
/// </summary>
sealed class MazePlaythrough() : AbstractMazePlaythrough<MazeController>("ConstructionSite/Maze")
{
    protected override void Play()
    {
        bool isFirst = !MazeController.HasOnboarded;
        base.Play();
        // The first maze is only a tutorial with a straight corridor, so a second maze is played.
        if (isFirst) base.Play();
    }
}

namespace Mobbi.ConstructionSite.Tests;

/// <summary>Automated playthrough of the construction site maze.</summary>
sealed class MazePlaythrough() : AbstractMazePlaythrough<MazeController>("ConstructionSite/Maze")
{
    protected override void Play()
    {
        bool isFirst = !MazeController.HasOnboarded;
        base.Play();
        // The first maze is a tutorial with a straight corridor, so a real maze follows.
        if (isFirst) base.Play();
    }
}

namespace Mobbi.ConstructionSite.Tests;

sealed class MazeRound() : AbstractMazeRound<MazeController>("ConstructionSite/Maze")
{
    protected override void Play()
    {
        bool isFirst = !MazeController.HasOnboarded;
        base.Play();
        // The first maze is a straight corridor for learning, so a real maze follows.
        if (isFirst) base.Play();
    }
}

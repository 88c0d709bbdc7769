namespace Mobbi.ConstructionSite.Tests;

sealed class MazeRound() : AbstractMazeRound<MazeController>("ConstructionSite/Maze")
{
    protected override void Play()
    {
        bool isFirst = !MazeController.HasOnboarded;
        base.Play();
        // That was a corridor to learn on; only the next maze has turns.
        if (isFirst) base.Play();
    }
}

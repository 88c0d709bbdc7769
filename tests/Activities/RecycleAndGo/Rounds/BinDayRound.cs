namespace Mobbi.RecycleAndGo.Tests;

sealed class BinDayRound() : AbstractMazeRound<BinDaySceneController>("RecycleAndGo/BinDay")
{
    protected override void Play()
    {
        bool isFirst = !BinDaySceneController.HasOnboarded;
        base.Play();
        // The first maze is a straight corridor for learning, so a real maze follows.
        if (isFirst) base.Play();
    }
}

namespace Mobbi.RecycleAndGo.Tests;

sealed class BinDayRound() : AbstractMazeRound<BinDaySceneController>("RecycleAndGo/BinDay")
{
    protected override void Play()
    {
        bool isFirst = !BinDaySceneController.HasOnboarded;
        base.Play();
        // That was a corridor to learn on; only the next maze has turns.
        if (isFirst) base.Play();
    }
}

namespace Mobbi.RecycleAndGo.Tests;

/// <summary>Automated playthrough of the dustcart maze: drives a vehicle to the goal with the arrow buttons, drags and taps.</summary>
sealed class BinDayPlaythrough() : AbstractMazePlaythrough<BinDaySceneController>("RecycleAndGo/BinDay")
{
    protected override void Play()
    {
        bool isFirst = !BinDaySceneController.HasOnboarded;
        base.Play();
        // The first maze is only a tutorial with a straight corridor, so a second maze is played.
        if (isFirst) base.Play();
    }
}

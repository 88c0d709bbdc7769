namespace Mobbi.WorldAnimals;

/// <summary>The lion cub behind a door, which swishes its tail.</summary>
public sealed class LionCubMatchingGame : MatchingGameProp
{
    public void SwishTail() => animator.SetTrigger("TailSwish");

    // It sleeps between two games.
    protected override void OnEnabled()
    {
        base.OnEnabled();
        Run(TailSwishing.SwishAtIntervals(SwishTail));
    }
}

namespace Mobbi.WorldAnimals;

/// <summary>Lion cub of the pairs game, which swishes its tail.</summary>
public sealed class LionCubMatchingGame : MatchingGameProp
{
    public void SwishTail() => animator.SetTrigger("TailSwish");

    // Not in OnStarted, because the object is deactivated between two games, which stops its coroutines.
    protected override void OnEnabled()
    {
        base.OnEnabled();
        Run(TailSwishing.SwishAtIntervals(SwishTail));
    }
}

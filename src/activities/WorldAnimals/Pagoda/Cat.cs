namespace Mobbi.WorldAnimals;

/// <summary>Component for a cat that flicks its ears in a matching game.</summary>
public sealed class Cat : MatchingGameProp
{
    protected override void OnStarted()
    {
        base.OnStarted();
        FlickEarsOccasionally();
    }
}

namespace Mobbi.WorldAnimals;

/// <summary>Cat in the matching game, which flicks its ears.</summary>
public sealed class Cat : MatchingGameProp
{
    protected override void OnStarted()
    {
        base.OnStarted();
        FlickEarsOccasionally();
    }
}

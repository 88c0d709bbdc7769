namespace Mobbi.WorldAnimals;

/// <summary>Component for a cat in the pairs game, which flicks its ears.</summary>
public sealed class Cat : MatchingGameProp
{
    protected override void OnStarted()
    {
        base.OnStarted();
        FlickEarsOccasionally();
    }
}

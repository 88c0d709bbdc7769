namespace Mobbi.WorldAnimals;

/// <summary>Cat of the pairs game, which flicks its ears.</summary>
public sealed class Cat : MatchingGameProp
{
    protected override void OnStarted()
    {
        base.OnStarted();
        FlickEarsOccasionally();
    }
}

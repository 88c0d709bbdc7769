namespace Mobbi.WorldAnimals;

/// <summary>The cat behind a door, which flicks its ears.</summary>
public sealed class Cat : MatchingGameProp
{
    protected override void OnStarted()
    {
        base.OnStarted();
        FlickEarsOccasionally();
    }
}

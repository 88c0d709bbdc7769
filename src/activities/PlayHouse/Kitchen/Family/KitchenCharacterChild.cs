namespace Mobbi.PlayHouse;

/// <summary>A child in the kitchen, who may put food anywhere but fetches none from where it is hot.</summary>
sealed class KitchenCharacterChild : KitchenCharacter
{
    protected override bool MayFetchFrom(KitchenActivity activity) => activity.IsExecutableByChild;
}

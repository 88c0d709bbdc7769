namespace Mobbi.PlayHouse;

/// <summary>A child in the kitchen, who can put food anywhere, but does not take it out of hot appliances.</summary>
sealed class KitchenCharacterChild : KitchenCharacter
{
    protected override bool MayFetchFrom(KitchenActivity activity) => activity.IsExecutableByChild;
}

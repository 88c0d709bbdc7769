namespace Mobbi.PlayHouse;

/// <summary>Kid in the kitchen. Kids can put food anywhere, but do not take it out of hot appliances.</summary>
sealed class KitchenCharacterChild : KitchenCharacter
{
    public override bool IsChild => true;

    public override bool CanFetchFrom(KitchenActivity activity) => activity.IsExecutableByChild;
}

namespace Mobbi.PlayHouse;

/// <summary>Mom or dad in the kitchen, who cooks and takes hot food out.</summary>
sealed class KitchenCharacterAdult : KitchenCharacter;

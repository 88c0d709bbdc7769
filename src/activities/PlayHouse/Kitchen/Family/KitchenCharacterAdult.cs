namespace Mobbi.PlayHouse;

/// <summary>A parent in the kitchen, who also cooks and takes food out of hot appliances.</summary>
sealed class KitchenCharacterAdult : KitchenCharacter;

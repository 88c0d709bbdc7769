namespace Mobbi.PlayHouse;

/// <summary>Component for a pot plant that spins when it is tapped.</summary>
sealed class BathroomPlant : SceneObjectClickSpin;

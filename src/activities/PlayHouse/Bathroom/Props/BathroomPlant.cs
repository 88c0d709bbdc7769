namespace Mobbi.PlayHouse;

/// <summary>Component for a pot plant that spins when tapped.</summary>
sealed class BathroomPlant : SceneObjectClickSpin;

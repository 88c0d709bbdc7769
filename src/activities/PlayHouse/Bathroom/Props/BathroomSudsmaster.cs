namespace Mobbi.PlayHouse;

/// <summary>Component for soap foam in the bathtub.</summary>
sealed class BathroomSudsmaster : SudsMaster;

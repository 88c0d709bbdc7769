namespace Mobbi.PlayHouse;

/// <summary>Poses of the hands in the hand-washing game.</summary>
enum HandOptions { None, Shrug, Down, Random }

namespace Mobbi.PlayHouse;

/// <summary>Poses that the hands can take.</summary>
enum HandOptions { None, Shrug, Down, Random }

namespace Mobbi.PlayHouse;

/// <summary>Which pictures the hands are to show.</summary>
enum HandOptions { None, Shrug, Down, Random }

namespace Mobbi.PlayHouse;

/// <summary>The halves of the kitchen, between which the camera moves. Only activities can be in both.</summary>
enum Area { Kitchen, Dining, None, Both }

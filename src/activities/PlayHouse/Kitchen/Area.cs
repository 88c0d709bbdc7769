namespace Mobbi.PlayHouse;

/// <summary>Areas of the kitchen, between which the camera moves. Only activities can be in both.</summary>
enum Area { Kitchen, Dining, None, Both }

namespace Mobbi.PlayHouse;

/// <summary>Areas of the kitchen sub-scene, between which the camera moves. Only places for food can belong to both.</summary>
enum Area { Kitchen, Dining, None, Both }

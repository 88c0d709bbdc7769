namespace Mobbi.PlayHouse;

/// <summary>Areas of the kitchen, between which the camera moves. Only activities can belong to both areas.</summary>
enum Area { Kitchen, Dining, None, Both }

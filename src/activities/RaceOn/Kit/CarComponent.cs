namespace Mobbi.RacingCars;

/// <summary>
/// Base class for the parts of a racing car: body, wheels and driver. A part does not respond to touches itself, but raises events.
/// </summary>
public abstract class CarComponent : AbstractTouchable;

namespace Mobbi.RacingCars;

/// <summary>
/// Base class for the parts of a racing car: body, wheels and driver. A part only raises touch events, which other components handle.
/// </summary>
public abstract class CarComponent : AbstractTouchable;

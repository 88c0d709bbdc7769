namespace Mobbi.RacingCars;

/// <summary>
/// Base class for the parts of a racing car: body, wheels and driver. A part only raises events when it is touched, to which other
/// components respond.
/// </summary>
public abstract class CarComponent : AbstractTouchable;

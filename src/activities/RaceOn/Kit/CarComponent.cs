namespace Mobbi.RacingCars;

/// <summary>One of the three parts of a racing car. It does nothing by itself when it is touched: whoever owns the car listens.</summary>
public abstract class CarComponent : AbstractTouchable;

namespace Mobbi.TrainSetGo;

/// <summary>A drink from the counter. It goes into the other hand than food does, and is drunk sitting down.</summary>
public class Juice_TSG : Dish;

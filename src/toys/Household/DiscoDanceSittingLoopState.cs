namespace Toybox.Toys.Household;

/// <summary>
/// State in which a seated figure loops the disco dance until another state begins. Taps are ignored, because a seat leaves no room for
/// other dance moves.
/// </summary>
public sealed class DiscoDanceSittingLoopState() : DiscoDanceLoopState(answersTaps: false);

namespace Toybox.Toys.Household;

/// <summary>Dances in a seat, where there is no room for more.</summary>
public sealed class DiscoDanceSittingLoopState() : DiscoDanceLoopState(answersTaps: false);

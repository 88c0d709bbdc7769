namespace Toybox.Toys.Household;

/// <summary>Repeats the disco dance on a seat. Taps are ignored, because there is no room for other moves.</summary>
public sealed class DiscoDanceSittingLoopState() : DiscoDanceLoopState(answersTaps: false);

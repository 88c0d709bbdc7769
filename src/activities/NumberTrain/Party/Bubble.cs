namespace Mobbi.NumberTrain;

/// <summary>A soap bubble of the party, which also the big balloon blows.</summary>
public sealed class Bubble : SoapBubble;

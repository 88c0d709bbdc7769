namespace Mobbi.NumberTrain;

/// <summary>Soap bubble from a present or from the large balloon.</summary>
public sealed class Bubble : SoapBubble;

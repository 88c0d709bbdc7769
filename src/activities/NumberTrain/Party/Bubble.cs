namespace Mobbi.NumberTrain;

/// <summary>Component for a soap bubble from a present or from the large balloon.</summary>
public sealed class Bubble : SoapBubble;

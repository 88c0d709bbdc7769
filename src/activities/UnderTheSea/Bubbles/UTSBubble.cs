namespace Mobbi.UnderTheSea;

/// <summary>A soap bubble that keeps its shape under water.</summary>
public class UTSBubble : SoapBubble;

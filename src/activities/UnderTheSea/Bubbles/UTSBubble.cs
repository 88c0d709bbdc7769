namespace Mobbi.UnderTheSea;

/// <summary>Bubble that rises through water and can be popped.</summary>
public class UTSBubble : SoapBubble;

namespace Mobbi.UnderTheSea;

/// <summary>Component for a bubble that rises through water and can be popped.</summary>
public class UTSBubble : SoapBubble;

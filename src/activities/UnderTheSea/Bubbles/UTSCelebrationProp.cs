namespace Mobbi.UnderTheSea;

/// <summary>What one can do something with in the sea.</summary>
public class UTSCelebrationProp : DraggableProp;

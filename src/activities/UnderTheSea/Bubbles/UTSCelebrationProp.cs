namespace Mobbi.UnderTheSea;

/// <summary>Base class for props of the underwater scenes that respond to touches.</summary>
public class UTSCelebrationProp : DraggableProp;

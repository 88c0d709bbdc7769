namespace Mobbi.UnderTheSea;

/// <summary>Base class for interactive props in the underwater scenes.</summary>
public class UTSCelebrationProp : DraggableProp;

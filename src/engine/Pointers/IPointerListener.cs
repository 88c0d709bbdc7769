namespace Toybox;

/// <summary>What all that listen to fingers have in common. Fingers pass through colliders where nobody listens.</summary>
public interface IPointerListener;

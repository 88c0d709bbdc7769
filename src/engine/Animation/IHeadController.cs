namespace Toybox;

/// <summary>Marker interface for components that control a model's head movement and blinking, in place of the automatic ones.</summary>
public interface IHeadController;

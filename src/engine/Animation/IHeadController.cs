namespace Toybox;

/// <summary>
/// Marks a component that turns the toy's head and makes it blink. The toy's automatic head movement and blinking are then off.
/// </summary>
public interface IHeadController;

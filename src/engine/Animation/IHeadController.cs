namespace Toybox;

/// <summary>
/// Marker interface for components that control the head movement and blinking of a model. They replace its automatic head movement and
/// blinking.
/// </summary>
public interface IHeadController;

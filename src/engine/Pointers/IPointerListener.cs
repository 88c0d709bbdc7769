namespace Toybox;

/// <summary>
/// Base interface of all pointer event listeners. Objects without a listener do not block touches on objects behind them.
/// </summary>
public interface IPointerListener;

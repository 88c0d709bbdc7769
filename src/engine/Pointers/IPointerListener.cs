namespace Toybox;

/// <summary>Base interface for pointer event listeners. Objects without a listener do not block touches on objects behind them.</summary>
public interface IPointerListener;

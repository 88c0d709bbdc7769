namespace Toybox;

/// <summary>An object with any of these can be dragged.</summary>
public interface IDragListener : IPointerListener;

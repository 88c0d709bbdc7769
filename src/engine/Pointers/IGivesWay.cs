namespace Toybox;

/// <summary>Draggable object that can yield to nearby draggable objects, so that one of them is dragged instead.</summary>
public interface IGivesWay
{
    /// <summary>Whether to drag a neighbouring object instead of this one.</summary>
    /// <param name="neighbour">A draggable object within <see cref="Pointers.FingertipPixels"/> of the pointer.</param>
    bool GivesWayTo(SceneObject neighbour);
}

namespace Toybox;

/// <summary>Draggable object that can give way to another draggable object nearby, which is then dragged instead.</summary>
public interface IGivesWay
{
    /// <summary>Whether to drag a neighbouring object instead of this one.</summary>
    /// <param name="neighbour">Draggable object within <see cref="Pointers.FingertipPixels"/> of the pointer.</param>
    bool GivesWayTo(SceneObject neighbour);
}

namespace Toybox;

/// <summary>A draggable object that can give way to other draggable objects near the pointer, so that they are dragged instead.</summary>
public interface IGivesWay
{
    /// <summary>Whether to drag a neighbouring object instead of this one.</summary>
    /// <param name="neighbour">A draggable object within <see cref="Pointers.Fingertip"/> of the pointer.</param>
    bool GivesWayTo(SceneObject neighbour);
}

namespace Toybox;

/// <summary>
/// A large thing that would take the whole place along if it were dragged away. A finger that has come down on it, but within a
/// <see cref="Pointers.Fingertip"/> of something that it gives way to, drags that instead.
/// </summary>
public interface IGivesWay
{
    bool GivesWayTo(SceneObject near);
}

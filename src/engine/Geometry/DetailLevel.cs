namespace Toybox;

/// <summary>Level of detail (LOD) of a mesh, which the renderer selects by the size of the object on the screen.</summary>
public enum DetailLevel
{
    Near,
    Middle,
    Far,
}

namespace Toybox;

/// <summary>Level of detail (LOD) of a mesh, which the renderer selects by the on-screen size of the object.</summary>
public enum DetailLevel
{
    Near,
    Middle,
    Far,
}

namespace Toybox;

/// <summary>Level of detail of a mesh. The renderer chooses it by the size of the toy on the screen.</summary>
public enum DetailLevel
{
    Near,
    Middle,
    Far,
}

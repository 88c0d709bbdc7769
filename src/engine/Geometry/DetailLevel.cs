namespace Toybox;

/// <summary>Level of detail: how fine a shape is. The renderer chooses by the size that a toy has in the picture.</summary>
public enum DetailLevel
{
    Near,
    Middle,
    Far,
}

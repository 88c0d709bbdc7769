namespace Toybox;

/// <summary>How fine a shape is. The renderer chooses by the size that a toy has in the picture.</summary>
public enum Level
{
    Near,
    Middle,
    Far,
}

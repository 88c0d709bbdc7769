namespace Quillmark.UI;

public enum AffectedDimension
{
    Horizontal = 0,
    Vertical = 1,
    All = 2,
}

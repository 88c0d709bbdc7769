namespace Quillmark.VideoPlayer;

public enum AffectedDimension
{
    Horizontal = 0,
    Vertical = 1,
    All = 2,
}

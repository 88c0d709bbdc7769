namespace Quillmark.UI;

/// <summary>Which buttons a dialog has, from left to right.</summary>
public enum DialogButtonOptions
{
    YesNo = 0,
    NoYes = 1,
    OkCancel = 2,
    Ok = 3,
}

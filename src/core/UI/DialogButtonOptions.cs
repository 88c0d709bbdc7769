namespace Quillmark.UI;

/// <summary>Buttons of a dialog, from left to right.</summary>
public enum DialogButtonOptions
{
    YesNo = 0,
    NoYes = 1,
    OkCancel = 2,
    Ok = 3,
}

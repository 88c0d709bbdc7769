namespace Quillmark.UI;

/// <summary>Button combinations for dialogs. The name of each value lists its buttons from left to right.</summary>
public enum DialogButtonOptions
{
    YesNo = 0,
    NoYes = 1,
    OkCancel = 2,
    Ok = 3,
}

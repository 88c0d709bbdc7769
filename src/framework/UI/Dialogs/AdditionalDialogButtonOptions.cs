namespace Mobbi.UI;

/// <summary>Button combinations for dialogs, in addition to those of <see cref="Quillmark.UI.DialogButtonOptions"/>.</summary>
public enum AdditionalDialogButtonOptions
{
    None = 0,
    MaybelaterYes = 1,
}

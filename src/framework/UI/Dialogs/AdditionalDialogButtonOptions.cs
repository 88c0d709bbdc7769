namespace Mobbi.UI;

/// <summary>Button combinations for a dialog that <see cref="Quillmark.UI.DialogButtonOptions"/> does not contain.</summary>
public enum AdditionalDialogButtonOptions
{
    None = 0,
    MaybelaterYes = 1,
}

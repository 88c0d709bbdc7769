namespace Quillmark.UI;

/// <summary>Button that was pressed to close a dialog.</summary>
public enum DialogResult
{
    Yes = 0,
    No = 1,
    Ok = 2,
    Cancel = 3,
}

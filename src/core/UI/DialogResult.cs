namespace Quillmark.UI;

/// <summary>Button with which a dialog was closed.</summary>
public enum DialogResult
{
    Yes = 0,
    No = 1,
    Ok = 2,
    Cancel = 3,
}

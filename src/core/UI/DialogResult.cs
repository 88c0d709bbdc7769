namespace Quillmark.UI;

/// <summary>The button that closed a dialog.</summary>
public enum DialogResult
{
    Yes = 0,
    No = 1,
    Ok = 2,
    Cancel = 3,
}

namespace Mobbi.UI;

/// <summary>Buttons that only this app has.</summary>
public enum AdditionalDialogButtonOptions
{
    None = 0,
    MaybelaterYes = 1,
}

namespace Quillmark.CrossPromoUI;

/// <summary>What the panel of other apps needs from the app that shows it.</summary>
public interface IHostAppServices
{
    /// <param name="callback">Gets whether a grown-up has passed.</param>
    void ShowAgeGate(Action<bool> callback);
}

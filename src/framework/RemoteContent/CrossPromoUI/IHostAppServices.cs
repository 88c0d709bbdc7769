namespace Quillmark.CrossPromoUI;

/// <summary>Functions of the app that the cross-promotion needs.</summary>
public interface IHostAppServices
{
    /// <summary>Shows the parental gate.</summary>
    /// <param name="callback">Called with true if an adult has passed the gate.</param>
    void ShowAgeGate(Action<bool> callback);
}

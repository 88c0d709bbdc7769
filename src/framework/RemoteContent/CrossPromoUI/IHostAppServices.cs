namespace Quillmark.CrossPromoUI;

/// <summary>Functions that the app provides for the cross-promotion.</summary>
public interface IHostAppServices
{
    /// <summary>Shows the age gate.</summary>
    /// <param name="callback">Called when the age gate is closed, with true if an adult has passed it.</param>
    void ShowAgeGate(Action<bool> callback);
}

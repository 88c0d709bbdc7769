namespace Quillmark.CrossPromoUI;

/// <summary>Services that the host app provides to the cross-promotion, such as the age gate.</summary>
public interface IHostAppServices
{
    /// <summary>Shows the age gate.</summary>
    /// <param name="callback">Called when the age gate closes, with true if an adult has passed it.</param>
    void ShowAgeGate(Action<bool> callback);
}

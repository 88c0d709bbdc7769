namespace Quillmark.CrossPromoUI;

/// <summary>Services that the host app provides to the cross-promotion panel, such as the age gate.</summary>
public interface IHostAppServices
{
    /// <summary>Shows the age gate.</summary>
    /// <param name="callback">Called when the age gate is closed, with true if an adult has passed it.</param>
    void ShowAgeGate(Action<bool> callback);
}

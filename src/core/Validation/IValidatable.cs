namespace Quillmark.AssetValidation;

/// <summary>Component that can check whether it is set up correctly.</summary>
public interface IValidatable
{
    /// <summary>Whether the component is set up correctly.</summary>
    /// <param name="errorMessages">One message for each error.</param>
    bool IsValid(out string[] errorMessages);
}

namespace Quillmark.AssetValidation;

/// <summary>Component that can validate its own setup.</summary>
public interface IValidatable
{
    /// <summary>Returns whether the component is set up correctly.</summary>
    /// <param name="errorMessages">One message for each error.</param>
    bool IsValid(out string[] errorMessages);
}

namespace Quillmark.AssetValidation;

/// <summary>A component that knows whether it has been set up as it should.</summary>
public interface IValidatable
{
    /// <param name="errorMessages">One for each thing that is wrong.</param>
    bool IsValid(out string[] errorMessages);
}

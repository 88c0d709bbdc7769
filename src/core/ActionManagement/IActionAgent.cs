namespace Quillmark.ActionManagement;

/// <summary>Whoever acts.</summary>
public interface IActionAgent
{
    /// <summary>False once it can act no longer.</summary>
    bool IsValid { get; }
}

namespace Quillmark.ActionManagement;

/// <summary>Character or object with its own action queue in an <see cref="IActionManagementService"/>.</summary>
public interface IActionAgent
{
    /// <summary>Whether the agent can still perform actions. All actions of an invalid agent are cancelled.</summary>
    bool IsValid { get; }
}

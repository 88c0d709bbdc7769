using Quillmark.ActionManagement;

namespace Toybox.Core.Tests;

/// <summary>Test double for an agent that performs actions. A test can make the agent invalid.</summary>
sealed class Agent : IActionAgent
{
    public bool IsValid { get; set; } = true;
}

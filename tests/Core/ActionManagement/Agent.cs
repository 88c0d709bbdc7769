using Quillmark.ActionManagement;

namespace Toybox.Core.Tests;

/// <summary>Test double for an agent that performs actions. Tests can invalidate it.</summary>
sealed class Agent : IActionAgent
{
    public bool IsValid { get; set; } = true;
}

using Quillmark.ActionManagement;

namespace Toybox.Core.Tests;

/// <summary>Test double of an agent, which a test can make invalid.</summary>
sealed class Agent : IActionAgent
{
    public bool IsValid { get; set; } = true;
}

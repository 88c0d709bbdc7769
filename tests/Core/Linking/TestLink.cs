using Quillmark.Linking;

namespace Toybox.Core.Tests;

/// <summary>Test double for a deep link. Executing it has no effect.</summary>
sealed class TestLink : DeepLink
{
    public DeepLinksParameters Parameters => _params;

    public override void Execute() { }
}

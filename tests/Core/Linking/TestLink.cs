using Quillmark.Linking;

namespace Toybox.Core.Tests;

/// <summary>Test double of a link command, which does nothing.</summary>
sealed class TestLink : DeepLink
{
    public DeepLinksParameters Parameters => _params;

    public override void Execute() { }
}

namespace Mobbi.TrainSetGo.Authoring;

/// <summary>Shows the <see cref="DebugLines"/> while it is enabled.</summary>
sealed class Guides : Component
{
    protected override void OnEnabled() => DebugLines.AreShown = true;

    protected override void OnDisabled() => DebugLines.AreShown = false;
}

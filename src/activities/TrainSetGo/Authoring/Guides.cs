namespace Mobbi.TrainSetGo.Authoring;

/// <summary>Shows the <see cref="DebugLines"/> as long as it is there.</summary>
sealed class Guides : Component
{
    protected override void OnEnabled() => DebugLines.AreShown = true;

    protected override void OnDisabled() => DebugLines.AreShown = false;
}

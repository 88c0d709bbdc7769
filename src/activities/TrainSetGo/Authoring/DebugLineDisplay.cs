namespace Mobbi.TrainSetGo.Authoring;

/// <summary>Component that shows debug lines (<see cref="DebugLines"/>) while the component is enabled.</summary>
sealed class DebugLineDisplay : Component
{
    protected override void OnEnabled() => DebugLines.AreShown = true;

    protected override void OnDisabled() => DebugLines.AreShown = false;
}
